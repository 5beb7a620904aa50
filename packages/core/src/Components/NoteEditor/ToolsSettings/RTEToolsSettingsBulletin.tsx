import { FullScreenBulletin } from '@core/Components/Common/FullScreenBulletin/FullScreenBulletin'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet, View } from 'react-native'
import { RTEToolsSettingsView } from './RTEToolsSettingsView'

export function RTEToolsSettingsBulletin(props: { isVisible: boolean; onClose: () => void }) {
  return (
    <FullScreenBulletin {...props} title={CoreI18n.t('RTE_toolsSettings_title')}>
      <View style={styles.list}>
        <RTEToolsSettingsView />
      </View>
    </FullScreenBulletin>
  )
}

// The list renders only the visible rows, and needs a height for that.
const styles = StyleSheet.create({ list: IS_WEB ? { height: 560, flexShrink: 1 } : { flex: 1 } })
