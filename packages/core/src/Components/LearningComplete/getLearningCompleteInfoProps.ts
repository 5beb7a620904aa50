import type { LearningCompleteExtraData } from '@core/Components/Learning/State/LearningCompletion'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { AlgorithmType } from '@core/Models/DeckEnums'

/** The title and text that sum up the session. */
export function getLearningCompleteInfoProps(
  extraData: LearningCompleteExtraData,
  numberOfCardsLearned: number,
  isLearningInOffline = false,
): { title: string; body: string } {
  if (extraData.algorithmType !== AlgorithmType.speedLearning) {
    // The text for one card names no number. It is used offline, where the device may not know all cards studied today,
    // and when the last card was removed without a grade.
    const numberOfCards = isLearningInOffline ? 1 : Math.max(1, numberOfCardsLearned)
    return {
      title: CoreI18n.t('LearningComplete_SpacedRepetition_title', { numberOfCards }),
      body: CoreI18n.t('LearningComplete_SpacedRepetition_body'),
    }
  }
  const { notQuiteCardsCount, gotItCardsCount } = extraData
  if (!notQuiteCardsCount) {
    return {
      title: CoreI18n.t('LearningComplete_SpeedLearning_completionTitle'),
      body: CoreI18n.t('LearningComplete_SpeedLearning_completionBody'),
    }
  }
  const learned =
    gotItCardsCount > 0 &&
    CoreI18n.t('LearningComplete_SpeedLearning_partialCompletionBodyLearned', { count: gotItCardsCount })
  const remaining = CoreI18n.t('LearningComplete_SpeedLearning_partialCompletionBodyRemaining', {
    count: notQuiteCardsCount,
  })
  return {
    title: CoreI18n.t('LearningComplete_SpeedLearning_partialCompletionTitle'),
    body: [learned, remaining].filter(Boolean).join(' '),
  }
}
