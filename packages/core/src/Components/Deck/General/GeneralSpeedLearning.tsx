import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { SpeedLearningDeck } from '@core/Models/Deck'
import { View } from 'react-native'
import { CardsForTodayView } from './CardsForToday/CardsForTodayView'
import { createSharedStyles } from './createSharedStyles'

type Props = {
  deck: SpeedLearningDeck
  isNothingToLearn: boolean
  isRequestingLearn: boolean
  onRequestLearn: () => void
}

export function GeneralSpeedLearning({ deck, isNothingToLearn, isRequestingLearn, onRequestLearn }: Props) {
  const styles = useStyles(createSharedStyles)
  return (
    <View style={styles.container}>
      <View style={styles.content}>
        <CardsForTodayView deck={deck} />
      </View>
      <Button
        accessibilityLabel="deck_general_speed_learning_request_learn_button"
        title={CoreI18n.t('DeckInfo_General_cta')}
        isDisabled={isNothingToLearn}
        isLoading={isRequestingLearn}
        shortcutType={ShortcutType.StudyCards}
        isNativeShortcutEnabled
        style={styles.button}
        onPress={onRequestLearn}
      />
    </View>
  )
}
