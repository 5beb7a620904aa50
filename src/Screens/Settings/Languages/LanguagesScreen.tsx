import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { Cell } from '@core/Components/Common/Cell/Cell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { SettingsColumn } from '@core/Components/Common/SettingsColumn/SettingsColumn'
import { Seconds } from '@core/Config/Seconds'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { SpinnerOverlay } from '@core/DesignSystem/Loaders/SpinnerOverlay'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { DeviceLanguageOverride } from '@core/Localisation/DeviceLanguageOverride'
import { SUPPORTED_LANGUAGES } from '@core/Localisation/Languages'
import { useDeviceLanguage } from '@core/Localisation/useDeviceLanguage'
import { IS_WEB } from '@core/Platform/Flags'
import { checkIsAnswered } from '@core/Platform/NetworkInfo/checkIsAnswered'
import { restartApp } from '@core/Services/Restart/restartApp'
import { Fragment, useState } from 'react'

/** Milliseconds that the service has to answer before the restart. */
const LONGEST_WAIT = 5000

/** Changing the language restarts the app, since stored state and module constants contain texts too. */
export default function LanguagesScreen() {
  const currentLanguage = useDeviceLanguage()
  const [isRestarting, setIsRestarting] = useState(false)

  const choose = async (language: string) => {
    setIsRestarting(true)
    // Without the service, the restart would end on the browser's error page.
    if (IS_WEB && !(await checkIsAnswered(AbortSignal.timeout(LONGEST_WAIT)))) {
      setIsRestarting(false)
      Alert.show({ title: CoreI18n.t('Alert_Offline_Title'), body: CoreI18n.t('Alert_Offline_Description') })
      return
    }
    DeviceLanguageOverride.setOverride(language)
    // Phones need a moment to store the choice.
    setTimeout(restartApp, Seconds.Half)
  }
  return (
    <BaseScreen background="gray" withTabletWrapper tabletWrapperProps={{ isBordered: true }}>
      <SettingsColumn alwaysBounceVertical={false}>
        <GroupedSectionView isLast>
          {SUPPORTED_LANGUAGES.map(({ full, short }, index) => (
            <Fragment key={short}>
              {index > 0 && <CellSeparator />}
              <Cell
                size="small"
                title={full}
                role="radio"
                aria-checked={short === currentLanguage}
                isSelectable
                isSelected={short === currentLanguage}
                accessibilityLabel={`languages_screen_language_cell ${short}`}
                onPress={() => choose(short)}
              />
            </Fragment>
          ))}
        </GroupedSectionView>
      </SettingsColumn>
      <SpinnerOverlay isVisible={isRestarting} />
    </BaseScreen>
  )
}
