import type { DeckId, DecksHierarchy } from '@core/Models/Deck'
import { buildDeck, buildDecksData, buildSpeedLearningDeck } from '@core/Testing/Builders/buildDeck'
import { createOrUpdateFolderSucceededAction } from '../../Folders/FoldersActions'
import {
  loadDecksSucceededAction,
  type OfflineDeckProgress,
  updateOfflineDeckProgressAction,
} from '../DecksActions'
import { DECKS_INITIAL_STATE, decksReducer } from '../DecksSlice'
import { findDeckInState } from './deckRecords'

const [ROOT, STUDIED, MIDDLE, LEAF, OTHER, SPEED] = [1, 2, 3, 4, 5, 6]

const FOLDER = 9
/** A tree in which each deck contains the next one. */
const nest = ([id, ...rest]: DeckId[]): DecksHierarchy =>
  id === undefined ? [] : [{ id, rootDeckId: ROOT, children: nest(rest) }]

const WITH_FOLDER = decksReducer(
  DECKS_INITIAL_STATE,
  createOrUpdateFolderSucceededAction({ folder: { id: FOLDER, name: 'Exams', color: 'red' } }),
)
const LOADED = decksReducer(
  WITH_FOLDER,
  loadDecksSucceededAction({
    folderId: FOLDER,
    decksData: buildDecksData({
      decks: [
        ...[ROOT, STUDIED, MIDDLE, LEAF, OTHER].map(id => buildDeck({ id, folderId: FOLDER })),
        buildSpeedLearningDeck({ id: SPEED, folderId: FOLDER }),
      ],
      hierarchy: [...nest([ROOT, STUDIED, MIDDLE, LEAF]), ...nest([OTHER]), ...nest([SPEED])],
    }),
  }),
)

/**
 * The counters of each deck after the step: new, learning and graduated cards left for today; learnt and to learn
 * today; never studied, studied and in learning.
 */
const studyOffline = (progress: OfflineDeckProgress, ids: DeckId[]) => {
  const state = decksReducer(LOADED, updateOfflineDeckProgressAction(progress))
  return ids.map(id => {
    const deck = findDeckInState(state, id)
    if (!deck || !('totalNotStudiedCount' in deck)) return deck?.id
    return [
      [deck.newCardsCount, deck.learningCardsCount, deck.graduatedCardsCount],
      [deck.learntTodayCount, deck.toLearnTodayTotalCount],
      [deck.totalNotStudiedCount, deck.totalToReviewCount, deck.learningTotalCardsCount],
    ]
  })
}

const BEFORE = [
  [5, 3, 2],
  [0, 10],
  [5, 15, 9],
]
const params = { newCardsCount: 4, learningCardsCount: 4, graduatedCardsCount: 2 }

test('an answer counts for the deck of its card and for all decks above', () => {
  const answered = [
    [4, 4, 2],
    [1, 11],
    [4, 16, 10],
  ]
  const progress = { deckId: STUDIED, cardDeckId: LEAF, params, nextCardAppearsAt: null }
  expect(studyOffline(progress, [LEAF, MIDDLE, STUDIED, ROOT, OTHER])).toEqual([
    ...Array(4).fill(answered),
    BEFORE,
  ])
})

test.each<[string, Partial<OfflineDeckProgress>, unknown]>([
  [
    'an undone first answer',
    { nextCardAppearsAt: null, isUndo: true },
    [
      [4, 4, 2],
      [-1, 9],
      [6, 14, 8],
    ],
  ],
  [
    'an answer to a card that was studied before',
    { nextCardAppearsAt: 5 },
    [
      [4, 4, 2],
      [1, 11],
      [5, 15, 9],
    ],
  ],
  [
    'cards counted anew',
    { shouldUpdateMainProgress: false },
    [
      [4, 4, 2],
      [0, 10],
      [5, 15, 9],
    ],
  ],
  [
    'a counter without a value',
    { params: { newCardsCount: null } },
    [
      [0, 3, 2],
      [1, 6],
      [5, 15, 9],
    ],
  ],
])('%s', (_, change, counters) => {
  expect(studyOffline({ deckId: STUDIED, params, ...change }, [STUDIED, ROOT])).toEqual([counters, BEFORE])
})

test('a speed-learning deck has no counters to update', () => {
  expect(decksReducer(LOADED, updateOfflineDeckProgressAction({ deckId: SPEED, params }))).toBe(LOADED)
})
