import { I18n } from '@app/Localisation/I18n'
import { SwitchCell } from '@core/Components/Common/Cell/SwitchCell'
import { SupportIcon } from '@core/DesignSystem/Icons/Glyphs'
import { usePersistedBooleanState } from '@core/Storage/hooks/usePersistedState'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

/** Whether a shake opens the help sheet. The sheet has this switch too, but stays closed once it is off. */
export function ShakeCell() {
  const [isEnabled, setIsEnabled] = usePersistedBooleanState(SyncStorageKey.isShakeEnabled, true)
  return (
    <SwitchCell
      title={I18n.t('RageShakeBulletin_SwitchCell_Title')}
      icon={SupportIcon}
      accessibilityLabel="settings_screen_shake_switch_cell"
      value={isEnabled}
      onValueChange={setIsEnabled}
    />
  )
}
