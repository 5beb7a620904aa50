import {
  AlgorithmPreset,
  AlgorithmType,
  DeckCollaborationRole,
  DeckCollaborationState,
  DeckState,
} from '@core/Models/DeckEnums'
import { FolderColorSchema, type HierarchyDeck, type HierarchyFolder } from '@core/Models/Hierarchy'

export const buildHierarchyDeck = (overrides: Partial<HierarchyDeck> = {}): HierarchyDeck => ({
  id: 1,
  name: 'Anatomy',
  children: [],
  state: DeckState.active,
  collaboration: { count: 0, role: DeckCollaborationRole.owner, state: DeckCollaborationState.active },
  algorithmPreset: AlgorithmPreset.general,
  algorithmType: AlgorithmType.spacedRepetition,
  rootDeckId: overrides.id ?? 1,
  isRootDeck: true,
  ...overrides,
})

export const buildHierarchyFolder = (overrides: Partial<HierarchyFolder> = {}): HierarchyFolder => ({
  id: 1,
  name: 'Medicine',
  color: FolderColorSchema.blue,
  decks: [],
  ...overrides,
})
