import { I18n } from '@app/Localisation/I18n'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { Cell } from '@core/Components/Common/Cell/Cell'
import { SwitchCell } from '@core/Components/Common/Cell/SwitchCell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { SettingsColumn } from '@core/Components/Common/SettingsColumn/SettingsColumn'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { FileSizeConverter } from '@core/Services/Files/FileSizeConverter'
import { useOfflineCacheInfo } from '@core/Store/Offline/hooks/useOfflineCacheInfo'
import { selectIsWiFiOnly, setIsWiFiOnlyAction } from '@core/Store/Offline/OfflineSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'

/** The settings for downloads, and the space that they use. */
export default function OfflineSettingsScreen() {
  const dispatch = useAppDispatch()
  const isWiFiOnly = useAppSelector(selectIsWiFiOnly)
  const { totalCacheSize, clearOfflineCacheData, isCacheBeingCleared } = useOfflineCacheInfo()

  const askToClear = () =>
    Alert.confirmSecondary({
      title: I18n.t('Settings_offline_alertClearCache_title'),
      body: I18n.t('Settings_offline_alertClearCache_body'),
      submit: { title: CoreI18n.t('Common_Confirm'), onPress: clearOfflineCacheData },
    })
  return (
    <BaseScreen background="gray" withTabletWrapper tabletWrapperProps={{ isBordered: true }}>
      <SettingsColumn alwaysBounceVertical={false}>
        <GroupedSectionView isLast>
          <SwitchCell
            size="small"
            title={I18n.t('Settings_offline_downloadOnWiFi')}
            accessibilityLabel="offline_settings_screen_wifi_switch_cell"
            value={isWiFiOnly}
            onValueChange={value => dispatch(setIsWiFiOnlyAction(value))}
          />
          <CellSeparator />
          <Cell
            size="small"
            title={I18n.t('Settings_offline_clearCache')}
            subtitle={I18n.t('Settings_offline_totalCache', {
              value: FileSizeConverter.readableBytes(totalCacheSize),
            })}
            accessibilityLabel="offline_settings_screen_cache_cell"
            isValueLoading={isCacheBeingCleared}
            isDisabled={isCacheBeingCleared}
            onPress={askToClear}
          />
        </GroupedSectionView>
      </SettingsColumn>
    </BaseScreen>
  )
}
