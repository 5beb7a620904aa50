import { I18n } from '@app/Localisation/I18n'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { SectionTitle } from '@core/Components/Common/SectionTitle/SectionTitle'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import { View } from 'react-native'
import { HapticFeedbackCell } from '../Cells/HapticFeedbackCell'
import { LanguageCell } from '../Cells/LanguageCell'

export function GeneralSection() {
  const canVibrate = HapticFeedback.checkIsAvailable()
  return (
    <View>
      <SectionTitle title={I18n.t('Settings_general')} />
      <GroupedSectionView isLast>
        <LanguageCell />
        {canVibrate && <CellSeparator />}
        {canVibrate && <HapticFeedbackCell />}
      </GroupedSectionView>
    </View>
  )
}
