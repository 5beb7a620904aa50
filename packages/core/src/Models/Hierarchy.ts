import { array, boolean, type Infer, lazy, nullable, type Struct, string, type } from 'superstruct'
import {
  type DeckCollaboration,
  DeckCollaborationSchema,
  type DeckId,
  DeckIdSchema,
  FolderIdSchema,
} from './Deck'
import { AlgorithmPreset, AlgorithmType, DeckState } from './DeckEnums'
import { enumOf, type ValueOf } from './enumOf'

export const HierarchyCollapseState = { expanded: 'expanded', collapsed: 'collapsed' } as const
export type HierarchyCollapseState = ValueOf<typeof HierarchyCollapseState>

export const FolderColorSchema = {
  blue: 'blue',
  violet: 'violet',
  orange: 'orange',
  red: 'red',
  green: 'green',
} as const
export type FolderColor = ValueOf<typeof FolderColorSchema>

export type HierarchyDeck = {
  id: DeckId
  name: string
  children: HierarchyDeck[]
  state: DeckState
  collaboration: DeckCollaboration
  algorithmPreset: AlgorithmPreset
  algorithmType: AlgorithmType
  rootDeckId: DeckId | null
  isRootDeck: boolean
}

export const HierarchyDeckSchema: Struct<HierarchyDeck, null> = lazy(() =>
  type({
    id: DeckIdSchema,
    name: string(),
    children: array(HierarchyDeckSchema),
    state: enumOf(DeckState),
    collaboration: DeckCollaborationSchema,
    algorithmPreset: enumOf(AlgorithmPreset),
    algorithmType: enumOf(AlgorithmType),
    rootDeckId: nullable(DeckIdSchema),
    isRootDeck: boolean(),
  }),
)

export const HierarchyFolderSchema = type({
  id: FolderIdSchema,
  name: string(),
  color: enumOf(FolderColorSchema),
  decks: array(HierarchyDeckSchema),
})
export type HierarchyFolder = Infer<typeof HierarchyFolderSchema>

/** The positions of the user's decks, without counters. `decks` are those outside folders. */
export const LightHierarchySchema = type({
  folders: array(HierarchyFolderSchema),
  decks: array(HierarchyDeckSchema),
})
export type LightHierarchy = Infer<typeof LightHierarchySchema>
