import { createPersistConfig } from './createPersistConfig'
import { removeMember } from './removeMember'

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
export const OFFLINE_PERSIST_CONFIG = createPersistConfig('offline', 1, [
  'isWiFiOnly',
  'isOfflineTestEnabled',
])
export const ACTIVITY_PERSIST_CONFIG = createPersistConfig('activity', 1, ['activeDays'])
export const RTE_PERSIST_CONFIG = createPersistConfig('rte', 1, ['toolsSettings'])
export const CARD_PRESET_PERSIST_CONFIG = createPersistConfig('cardPresets', 1, [
  'cardPresetsMap',
  'cardPresetIds',
])
