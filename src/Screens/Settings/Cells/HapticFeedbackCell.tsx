import { I18n } from '@app/Localisation/I18n'
import { SwitchCell } from '@core/Components/Common/Cell/SwitchCell'
import { HapticIcon } from '@core/DesignSystem/Icons/Glyphs'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import { useState } from 'react'

export function HapticFeedbackCell() {
  const [isEnabled, setIsEnabled] = useState(HapticFeedback.checkIsEnabled)
  const change = (value: boolean) => {
    setIsEnabled(value)
    AppAnalytics.getInstance().logEvent('haptic_changed', { option: value ? 'on' : 'off' })
    AppAnalytics.getInstance().setUserProperty('haptic_option', value)
    HapticFeedback.setIsEnabled(value)
  }
  return (
    <SwitchCell
      title={I18n.t('Settings_hapticFeedback')}
      icon={HapticIcon}
      accessibilityLabel="settings_screen_haptic_feedback_switch_cell"
      value={isEnabled}
      onValueChange={change}
    />
  )
}
