import { DEFAULT_AVATAR_COLOR } from '@core/Models/Avatar'
import type {
  BaseDeck,
  DeckCollaborator,
  DecksData,
  SpacedRepetitionDeck,
  SpeedLearningDeck,
} from '@core/Models/Deck'
import {
  AlgorithmPreset,
  AlgorithmType,
  DeckCollaborationRole,
  DeckCollaborationState,
  DeckSource,
  DeckState,
} from '@core/Models/DeckEnums'
import { DECK_SETTINGS, getSettingField, listSettings, type SettingField } from '@rules/studySettings'
import { buildDeckTemplate } from './buildDeckTemplate'

const buildDeckCollaborator = (overrides: Partial<DeckCollaborator> = {}): DeckCollaborator => ({
  id: 1,
  name: 'Ada Byron',
  username: 'ada',
  avatarColor: DEFAULT_AVATAR_COLOR,
  avatarUrl: null,
  role: DeckCollaborationRole.owner,
  ...overrides,
})

const DEFAULT_SETTINGS = Object.fromEntries(
  listSettings(DECK_SETTINGS).map(name => [getSettingField(name), DECK_SETTINGS[name].default]),
) as Pick<BaseDeck, SettingField<keyof typeof DECK_SETTINGS>>

const buildBaseDeck = (): BaseDeck => ({
  ...DEFAULT_SETTINGS,
  id: 1,
  name: 'Anatomy',
  algorithmPreset: AlgorithmPreset.general,
  folderId: null,
  templatesIds: ['basic'],
  newCardsCount: 5,
  totalCardsCount: 20,
  frozenCardsCount: 0,
  isRootDeck: true,
  state: DeckState.active,
  clonedFromId: null,
  source: DeckSource.manually,
  reviewLeft: false,
  isSpeedLearningAvailable: true,
  isReversedCardModeAvailable: true,
  attachmentsSupported: true,
  isAllowedToReport: false,
  clonedFromLibrary: false,
  librarySharingEnabled: true,
  offlineAvailableCount: null,
  hasChanges: false,
  importedFromFile: false,
  ttsEnabled: false,
  owner: buildDeckCollaborator(),
  collaboration: { count: 0, role: DeckCollaborationRole.owner, state: DeckCollaborationState.active },
  sharingEnabled: false,
  sharingLink: null,
  sharingToken: null,
  publicDeck: null,
  notesImportCounters: null,
  notesDuplicatingCounters: null,
  notesReverseCounters: null,
  finishedCount: 0,
})

/** The user's own deck with ten new cards for today. */
export const buildDeck = (overrides: Partial<SpacedRepetitionDeck> = {}): SpacedRepetitionDeck => ({
  ...buildBaseDeck(),
  algorithmType: AlgorithmType.spacedRepetition,
  configuration: { newCards: { newCardsPerDay: 20 }, maxCards: { maxCardsPerDay: null } },
  learningCardsCount: 3,
  graduatedCardsCount: 2,
  learntTodayCount: 0,
  toLearnTodayTotalCount: 10,
  graduatedTotalCardsCount: 6,
  learningTotalCardsCount: 9,
  totalNotStudiedCount: 5,
  totalToReviewCount: 15,
  nextCardAppearsAt: null,
  ...overrides,
})

export const buildSpeedLearningDeck = (overrides: Partial<SpeedLearningDeck> = {}): SpeedLearningDeck => ({
  ...buildBaseDeck(),
  algorithmPreset: AlgorithmPreset.speedLearning,
  algorithmType: AlgorithmType.speedLearning,
  gotItCardsCount: 10,
  studyAgainCardsCount: 5,
  ...overrides,
})

/** Root decks, unless `hierarchy` says otherwise. */
export function buildDecksData({ decks = [buildDeck()], ...overrides }: Partial<DecksData> = {}): DecksData {
  return {
    decks,
    hierarchy: decks.map(({ id }) => ({ id, rootDeckId: id, children: [] })),
    templates: [buildDeckTemplate()],
    ...overrides,
  }
}
