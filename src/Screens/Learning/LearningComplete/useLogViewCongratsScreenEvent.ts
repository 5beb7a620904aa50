import { getStudyDeckData } from '@core/Components/Learning/getStudyDeckData'
import type { LearningCompleteParams } from '@core/Components/Learning/State/LearningCompletion'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import type { Deck } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { DateService } from '@core/Services/Dates/DateService'

export function useLogViewCongratsScreenEvent(deck: Deck | undefined, params: LearningCompleteParams) {
  const { learnEventData, numberOfCardsLearned, learnStartTimestamp } = params
  useMount(() => {
    const analytics = AppAnalytics.getInstance()
    analytics.logEvent('view_congrats_screen', {
      ...learnEventData,
      number_of_cards_learned: numberOfCardsLearned,
      learn_duration_seconds: DateService.getDateUnix() - learnStartTimestamp,
    })
    if (!deck) return
    analytics.logEvent('study_finished', {
      name: deck.name,
      deck_type: learnEventData.deck_type,
      deck_id: deck.id,
      // The service has not counted this one yet.
      finished_count: (deck.finishedCount ?? 0) + 1,
      number_of_card_learned: numberOfCardsLearned,
      ...getStudyDeckData(deck),
    })
  })
}
