import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { CoreI18n } from '@core/Localisation/CoreI18n'

export function LearningCompleteButtonsSpacedRepetition({
  onContinuePress,
}: {
  onContinuePress: () => void
}) {
  return (
    <Button
      title={CoreI18n.t('Common_Continue')}
      accessibilityLabel="learning_complete_spaced_repetition_continue_button"
      shortcutType={ShortcutType.ReturnToDecks}
      isNativeShortcutEnabled
      onPress={onContinuePress}
    />
  )
}

type Props = { isLoading: boolean; onContinuePress: () => void }

/** Offers another round with the cards that are not known yet. */
export function LearningCompleteButtonsSpeedLearning({ isLoading, onContinuePress }: Props) {
  return (
    <Button
      title={CoreI18n.t('LearningComplete_SpeedLearning_continueStudying_cta')}
      accessibilityLabel="learning_complete_speed_learning_continue_learning_button"
      shortcutType={ShortcutType.Continue}
      isLoading={isLoading}
      onPress={onContinuePress}
    />
  )
}
