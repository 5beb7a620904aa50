import type { Deck } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { getLearnDeckType } from '@core/Store/Decks/Rules/getLearnDeckType'
import { CardsCounter } from '@core/Store/Learning/CardsCounter'
import { NUMBER_OF_CARDS_LEARNED_TO_REPORT } from '../learningConstants'

export function reportLearnedCard(deck: Deck) {
  CardsCounter.incrementCardsLearned()
  const analytics = AppAnalytics.getInstance()
  analytics.setUserProperty('nrot_card_learned', CardsCounter.getTotalCardsLearned())

  const learnedToday = CardsCounter.getCardsLearnedToday()
  if (!NUMBER_OF_CARDS_LEARNED_TO_REPORT.includes(learnedToday)) return
  analytics.logEvent('card_studied', {
    deck_type: getLearnDeckType(deck),
    deck_source: deck.source ?? 'manually',
    status: learnedToday,
    type_answer_sent: CardsCounter.getTypeInValueAnswersToday(),
    play_text2speech: CardsCounter.getTTSPlayedToday(),
  })
}
