import { I18n } from '@app/Localisation/I18n'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { DuplicateIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { appInfo } from '@core/Platform/AppInfo'
import { Clipboard } from '@core/Platform/Clipboard'
import { getAppInfo } from '@core/Services/ContactSupport/getAppInfo'
import { selectUserId } from '@core/Store/Auth/AuthSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { StyleSheet, View } from 'react-native'

/** A press copies the details that support needs. */
export function ApplicationInfo() {
  const styles = useStyles(createStyles)
  const userId = useAppSelector(selectUserId)
  const build = appInfo.buildNumber && ` (${appInfo.buildNumber})`
  const text = [
    `${CoreI18n.t('Settings_appInfo_appVersion')}${appInfo.version}${build}`,
    `${CoreI18n.t('Settings_appInfo_userID')}${userId ?? ''}`,
  ].join('\n')

  return (
    <TouchableOpacity
      accessibilityLabel="settings_application_info_button"
      hapticFeedbackType="light"
      onPress={() => Clipboard.copy(getAppInfo(userId))}
      style={styles.container}
    >
      <Text style={styles.text}>{text}</Text>
      <View style={styles.copy}>
        <DuplicateIcon size={16} colorToken="system.onSurfaceSecondary" />
        <Text style={styles.text}>{I18n.t('Settings_appInfo_copy')}</Text>
      </View>
    </TouchableOpacity>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { alignItems: 'center', gap: Spacing.Two, paddingVertical: Spacing.Two },
    text: { ...fonts.caption.medium, color: colors.text.secondary, textAlign: 'center' },
    copy: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One },
  })
