import { I18n } from '@app/Localisation/I18n'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { SectionTitle } from '@core/Components/Common/SectionTitle/SectionTitle'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import { View } from 'react-native'
import { HapticFeedbackCell } from '../Cells/HapticFeedbackCell'

export function GeneralSection() {
  if (!HapticFeedback.checkIsAvailable()) return null
  return (
    <View>
      <SectionTitle title={I18n.t('Settings_general')} />
      <GroupedSectionView>
        <HapticFeedbackCell />
      </GroupedSectionView>
    </View>
  )
}
