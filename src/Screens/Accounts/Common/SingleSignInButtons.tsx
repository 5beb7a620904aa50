import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { AppleIcon } from '@core/DesignSystem/Icons/Brands/Brands'
import { GoogleIcon } from '@core/DesignSystem/Icons/Brands/GoogleIcon'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { AppleSignIn } from '@core/Platform/AppleSignIn'
import { IS_WEB } from '@core/Platform/Flags'
import { GoogleSignIn } from '@core/Platform/GoogleSignIn'
import { StyleSheet, View } from 'react-native'

type Props = {
  isLoading?: boolean
  onContinueWithApple?: () => void
  onContinueWithGoogle?: () => void
}

/** Whether this device supports any sign-in provider. */
export const HAS_SINGLE_SIGN_IN = AppleSignIn.isAvailable || GoogleSignIn.isAvailable

export function SingleSignInButtons({ isLoading, onContinueWithApple, onContinueWithGoogle }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.container}>
      {AppleSignIn.isAvailable && (
        <Button
          type="accent"
          icon={AppleIcon}
          title={CoreI18n.t('GetStarted_appleButton_title')}
          accessibilityLabel="get_started_screen_continue_with_apple_button"
          isLoading={isLoading}
          onPress={onContinueWithApple}
          style={styles.button}
        />
      )}
      {GoogleSignIn.isAvailable && (
        <Button
          type="outlinedLight"
          icon={GoogleIcon}
          title={CoreI18n.t('GetStarted_googleButton_title')}
          titleStyle={styles.googleTitle}
          accessibilityLabel="get_started_screen_continue_with_google_button"
          isLoading={isLoading}
          onPress={onContinueWithGoogle}
          style={styles.button}
        />
      )}
    </View>
  )
}

/** Enough for the title in every language. */
const LEAST_BUTTON_WIDTH = 280

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    container: {
      gap: Spacing.Four,
      ...(IS_WEB && { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' }),
    },
    button: IS_WEB ? { flexGrow: 1, flexBasis: LEAST_BUTTON_WIDTH } : {},
    googleTitle: { color: colors.constants.black },
  })
