import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { getLabelProps } from '@core/DesignSystem/Buttons/getLabelProps'
import { NoInternetIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useSpokenStatus } from '@core/Platform/ScreenReader'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useContactSupportComposer } from '@core/Services/ContactSupport/useContactSupportComposer'
import { RemoteConfig } from '@core/Services/RemoteConfig/RemoteConfig'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

type Props = {
  title?: string
  body?: string
  onTryAgain?: () => void
  style?: StyleProp<ViewStyle>
  /** Adds the support address to the text. */
  shouldShowContactSupport?: boolean
}

export function BaseLoadingError({ title, body, onTryAgain, style, shouldShowContactSupport }: Props) {
  const styles = useStyles(createStyles)
  const { openContactSupport } = useContactSupportComposer()
  useLogEventOnMount('view_server_connection_error')
  useSpokenStatus([title, body].filter(Boolean).join(' '))

  return (
    <View style={[styles.container, style]} role="alert">
      <NoInternetIcon size={48} colorToken="system.onSurfaceSecondary" style={styles.icon} />
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.body}>
        {body}
        {shouldShowContactSupport && (
          <Text {...getLabelProps('loading_error_email')} style={styles.email} onPress={openContactSupport}>
            {RemoteConfig.getString('supportEmail')}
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

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: Spacing.Ten,
      paddingVertical: Spacing.Five,
    },
    icon: { marginBottom: Spacing.Five },
    title: {
      ...fonts.heading.h3,
      marginBottom: Spacing.Two,
      color: colors.text.primary,
      textAlign: 'center',
    },
    body: {
      ...fonts.paragraph.small,
      marginBottom: Spacing.Five,
      color: colors.text.secondary,
      textAlign: 'center',
    },
    email: { textDecorationLine: 'underline' },
    button: { alignSelf: 'center' },
  })
