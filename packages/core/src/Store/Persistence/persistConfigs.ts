import type { PersistedState } from 'redux-persist'
import autoMergeLevel2 from 'redux-persist/es/stateReconciler/autoMergeLevel2'
import type { AppState } from '../AppState'
import { createPersistConfig } from './createPersistConfig'
import { reconcileFitting } from './reconcileFitting'

/** A migration that removes a field from the persisted record. */
const removeMember = (name: string) => (state: PersistedState) => {
  if (!state) return state
  const { [name]: _removed, ...rest } = state as Record<string, unknown>
  return rest as PersistedState
}

export const DECKS_PERSIST_CONFIG = createPersistConfig(
  'decks',
  2,
  [
    'decks',
    'templates',
    'hierarchy',
    'expandedDeckIds',
    'hasDecksEverBeenLoaded',
    'folders',
    'lightHierarchy',
  ],
  { 2: removeMember('decks') },
)
export const FOLDERS_PERSIST_CONFIG = createPersistConfig('folders', 1, ['folders'])
export const LIBRARY_PERSIST_CONFIG = createPersistConfig('library', 2, ['categories'])
export const OFFLINE_PERSIST_CONFIG = createPersistConfig('offline', 1, [
  'isWiFiOnly',
  'isOfflineTestEnabled',
])
export const ACTIVITY_PERSIST_CONFIG = createPersistConfig('activity', 1, ['activeDays'])
export const AI_TEMPLATES_PERSIST_CONFIG = createPersistConfig('aiTemplates', 1, ['aiTemplates'])
export const RTE_PERSIST_CONFIG = createPersistConfig('rte', 1, ['toolsSettings'])
export const CARD_PRESET_PERSIST_CONFIG = createPersistConfig('cardPresets', 1, [
  'cardPresetsMap',
  'cardPresetIds',
])

/** The persisted data, with an entry for each slice. Adding a slice here is enough to persist it. */
export const PERSIST_CONFIGS = [
  DECKS_PERSIST_CONFIG,
  FOLDERS_PERSIST_CONFIG,
  LIBRARY_PERSIST_CONFIG,
  OFFLINE_PERSIST_CONFIG,
  ACTIVITY_PERSIST_CONFIG,
  AI_TEMPLATES_PERSIST_CONFIG,
  RTE_PERSIST_CONFIG,
  CARD_PRESET_PERSIST_CONFIG,
]

export const CURRENT_STORE_VERSION = 4

/** Slices that are persisted completely. */
export const ROOT_PERSIST_CONFIG = {
  ...createPersistConfig('root', CURRENT_STORE_VERSION, ['helpCenter', 'rte'], {
    4: removeMember('library'),
  }),
  stateReconciler: reconcileFitting(autoMergeLevel2<AppState>),
}
