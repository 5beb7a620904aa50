import { DECK_SETTINGS } from '@rules/studySettings'
import {
  array,
  assign,
  boolean,
  type Infer,
  lazy,
  literal,
  nullable,
  number,
  optional,
  type Struct,
  string,
  type,
} from 'superstruct'
import { AvatarColorSchema, AvatarUrlSchema } from './Avatar'
import { createSettingSchemas } from './createSettingSchemas'
import {
  AlgorithmPreset,
  AlgorithmType,
  DeckCollaborationRole,
  DeckCollaborationState,
  DeckState,
} from './DeckEnums'
import { DeckTemplateIdSchema, DeckTemplateSchema } from './DeckTemplate'
import { either } from './either'
import { enumOf } from './enumOf'
import { PublicDeckSchema } from './PublicDeck'
import { replaced } from './replaced'

export const DeckIdSchema = number()
export type DeckId = Infer<typeof DeckIdSchema>

export const FolderIdSchema = number()
export type FolderId = Infer<typeof FolderIdSchema>

/** The progress of the service's job on a deck. */
export const NotesCountersSchema = type({ total: number(), processed: number() })

/** Daily limits. Null means no limit. */
export const DeckConfigurationSchema = type({
  newCards: type({ newCardsPerDay: nullable(number()) }),
  maxCards: type({ maxCardsPerDay: nullable(number()) }),
})
export type DeckConfiguration = Infer<typeof DeckConfigurationSchema>

export const DeckCollaborationSchema = type({
  count: number(),
  role: enumOf(DeckCollaborationRole),
  state: enumOf(DeckCollaborationState),
})
export type DeckCollaboration = Infer<typeof DeckCollaborationSchema>

export const DeckCollaboratorSchema = type({
  id: number(),
  name: string(),
  username: string(),
  avatarColor: AvatarColorSchema,
  avatarUrl: AvatarUrlSchema,
  role: enumOf(DeckCollaborationRole),
})
export type DeckCollaborator = Infer<typeof DeckCollaboratorSchema>

const zeroForNull = () => optional(replaced(number(), null, () => 0))

export const BaseDeckSchema = type({
  ...createSettingSchemas(DECK_SETTINGS),
  id: DeckIdSchema,
  name: string(),
  algorithmPreset: enumOf(AlgorithmPreset),
  folderId: nullable(FolderIdSchema),
  templatesIds: optional(replaced(array(DeckTemplateIdSchema), null, () => [])),
  newCardsCount: number(),
  totalCardsCount: number(),
  frozenCardsCount: number(),
  isRootDeck: boolean(),
  state: enumOf(DeckState),
  clonedFromId: nullable(DeckIdSchema),
  source: nullable(string()),
  reviewLeft: boolean(),
  isSpeedLearningAvailable: boolean(),
  isReversedCardModeAvailable: boolean(),
  attachmentsSupported: boolean(),
  isAllowedToReport: boolean(),
  clonedFromLibrary: boolean(),
  librarySharingEnabled: boolean(),
  offlineAvailableCount: nullable(number()),
  hasChanges: boolean(),
  importedFromFile: boolean(),
  ttsEnabled: boolean(),
  owner: DeckCollaboratorSchema,
  collaboration: DeckCollaborationSchema,
  sharingEnabled: boolean(),
  sharingLink: nullable(string()),
  sharingToken: nullable(string()),
  publicDeck: nullable(PublicDeckSchema),
  notesImportCounters: nullable(NotesCountersSchema),
  notesDuplicatingCounters: nullable(NotesCountersSchema),
  notesReverseCounters: nullable(NotesCountersSchema),
  finishedCount: optional(number()),
})
export type BaseDeck = Infer<typeof BaseDeckSchema>

/** `newCardsCount`, `learningCardsCount` and `graduatedCardsCount` are the cards left for today. */
export const SpacedRepetitionDeckSchema = assign(
  BaseDeckSchema,
  type({
    algorithmType: literal(AlgorithmType.spacedRepetition),
    configuration: DeckConfigurationSchema,
    learningCardsCount: number(),
    toLearnTodayTotalCount: number(),
    learntTodayCount: number(),
    graduatedCardsCount: number(),
    graduatedTotalCardsCount: zeroForNull(),
    learningTotalCardsCount: zeroForNull(),
    totalNotStudiedCount: number(),
    totalToReviewCount: number(),
    /** In unix seconds. Null if no card is waiting. */
    nextCardAppearsAt: nullable(number()),
  }),
)
export type SpacedRepetitionDeck = Infer<typeof SpacedRepetitionDeckSchema>

export const SpeedLearningDeckSchema = assign(
  BaseDeckSchema,
  type({
    algorithmType: literal(AlgorithmType.speedLearning),
    gotItCardsCount: number(),
    studyAgainCardsCount: number(),
  }),
)
export type SpeedLearningDeck = Infer<typeof SpeedLearningDeckSchema>

export const DeckSchema = either(
  'algorithmType',
  AlgorithmType.speedLearning,
  SpeedLearningDeckSchema,
  SpacedRepetitionDeckSchema,
)
export type Deck = Infer<typeof DeckSchema>

export type DecksHierarchyNode = { id: DeckId; children?: DecksHierarchyNode[]; rootDeckId: DeckId }

const DecksHierarchyNodeSchema: Struct<DecksHierarchyNode, null> = lazy(() =>
  type({ id: DeckIdSchema, children: optional(array(DecksHierarchyNodeSchema)), rootDeckId: DeckIdSchema }),
)

export const DecksHierarchySchema = array(DecksHierarchyNodeSchema)
export type DecksHierarchy = DecksHierarchyNode[]

export const DecksDataSchema = type({
  decks: array(DeckSchema),
  hierarchy: DecksHierarchySchema,
  templates: array(DeckTemplateSchema),
  numberOfArchivedDecks: optional(number()),
  numOfAddedDeck: optional(number()),
})
export type DecksData = Infer<typeof DecksDataSchema>
