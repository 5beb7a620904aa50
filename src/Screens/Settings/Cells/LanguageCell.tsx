import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { useRouteResult } from '@app/App/Navigation/useRouteResult'
import { I18n } from '@app/Localisation/I18n'
import { Cell } from '@core/Components/Common/Cell/Cell'
import { Seconds } from '@core/Config/Seconds'
import { LanguageIcon } from '@core/DesignSystem/Icons/Glyphs'
import { DeviceLanguageOverride } from '@core/Localisation/DeviceLanguageOverride'
import { SUPPORTED_LANGUAGES } from '@core/Localisation/Languages'
import { useDeviceLanguage } from '@core/Localisation/useDeviceLanguage'
import { restartApp } from '@core/Services/Restart/restartApp'

const LANGUAGES = SUPPORTED_LANGUAGES.map(({ full, short }) => ({ label: full, value: short }))

export function LanguageCell() {
  const navigation = useHomeNavigation()
  const expectResult = useRouteResult()
  const selectedValue = useDeviceLanguage()
  const choose = (language: string) => {
    DeviceLanguageOverride.setOverride(language)
    // Phones need the moment to store the choice.
    setTimeout(restartApp, Seconds.Half)
  }
  return (
    <Cell
      title={I18n.t('Settings_language')}
      icon={LanguageIcon}
      accessibilityLabel="settings_screen_language_cell"
      shouldShowDisclosureIndicator
      onPress={() =>
        navigation.navigate('SelectionList', {
          title: I18n.t('Settings_change_language_header'),
          data: LANGUAGES,
          selectedValue,
          resultTo: expectResult(choose),
        })
      }
    />
  )
}
