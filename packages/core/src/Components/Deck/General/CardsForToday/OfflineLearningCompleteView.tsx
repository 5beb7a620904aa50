import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { AllDoneIcon } from '../Pictures/AllDoneIcon'
import { createMessageStyles } from './createMessageStyles'

/** Everything that is on the device has been studied. */
export function OfflineLearningCompleteView() {
  const styles = useStyles(createMessageStyles)
  return (
    <View style={styles.container}>
      <AllDoneIcon />
      <Text style={styles.title}>{CoreI18n.t('DeckInfo_General_TimeUntilNextCard_allDoneForNow')}</Text>
      <Text style={styles.text}>
        {CoreI18n.t('DeckInfo_General_CardsForToday_OfflineLearningComplete_Title')}
      </Text>
    </View>
  )
}
