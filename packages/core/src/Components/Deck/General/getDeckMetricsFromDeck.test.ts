import type { Deck } from '@core/Models/Deck'
import { buildDeck, buildSpeedLearningDeck } from '@core/Testing/Builders/buildDeck'
import {
  checkDeckHasNothingToLearn,
  getCardsToStudyTotalCount,
  getDeckMetricsFromDeck,
} from './getDeckMetricsFromDeck'

const nothingDue = { newCardsCount: 0, learningCardsCount: 0, graduatedCardsCount: 0 }
const speed = (newCardsCount: number, studyAgainCardsCount: number, gotItCardsCount: number) =>
  buildSpeedLearningDeck({ newCardsCount, studyAgainCardsCount, gotItCardsCount })

it.each<[string, Deck, number]>([
  [
    'new cards and cards to review count',
    buildDeck({ newCardsCount: 3, learningCardsCount: 4, graduatedCardsCount: 1 }),
    8,
  ],
  ['cards in learning count only when due', buildDeck({ ...nothingDue, learningTotalCardsCount: 12 }), 0],
  ['known cards do not count beside others', speed(2, 0, 7), 2],
  ['known cards count when there are no others', speed(0, 0, 7), 7],
  ['an empty fast review has no cards to study', speed(0, 0, 0), 0],
])('%s', (_, deck, expected) => {
  expect(getCardsToStudyTotalCount(getDeckMetricsFromDeck(deck))).toBe(expected)
  expect(checkDeckHasNothingToLearn(deck)).toBe(expected === 0)
})
