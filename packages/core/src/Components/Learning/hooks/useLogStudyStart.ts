import { useMount } from '@core/DesignSystem/Hooks/useMount'
import type { Deck } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { getStudyDeckData } from '../getStudyDeckData'
import type { LearnEventData } from '../State/LearnEventData'

export function useLogStudyStart(deck: Deck, learnEventData: LearnEventData) {
  useMount(() => {
    const analytics = AppAnalytics.getInstance()
    analytics.logEvent('start_learning', learnEventData)
    analytics.logEvent('study_started', getStudyDeckData(deck))
  })
}
