import { Config } from '@core/Config/Config'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { NoInternetIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useContactSupportComposer } from '@core/Services/ContactSupport/useContactSupportComposer'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { createStyles } from './createStyles'

type Props = {
  title?: string
  body?: string
  onTryAgain?: () => void
  style?: StyleProp<ViewStyle>
  /** Ends the body with the support address. */
  shouldShowContactSupport?: boolean
}

export function BaseLoadingError({ title, body, onTryAgain, style, shouldShowContactSupport }: Props) {
  const styles = useStyles(createStyles)
  const { openContactSupport } = useContactSupportComposer()
  useLogEventOnMount('view_server_connection_error')

  return (
    <View style={[styles.container, style]} role="alert">
      <NoInternetIcon size={48} colorToken="system.onSurfaceSecondary" style={styles.icon} />
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.body}>
        {body}
        {shouldShowContactSupport && (
          <Text accessibilityLabel="loading_error_email" style={styles.email} onPress={openContactSupport}>
            {Config.supportEmail}
          </Text>
        )}
      </Text>
      <Button
        accessibilityLabel="loading_error_try_again_button"
        title={CoreI18n.t('Common_TryAgain')}
        size="small"
        shape="rounded"
        style={styles.button}
        onPress={onTryAgain}
      />
    </View>
  )
}
