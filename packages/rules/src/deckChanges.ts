import type { SnakeCase } from './snakeCase.ts'
import type { DECK_SETTINGS, SettingField } from './studySettings.ts'

/** What else the request that changes a deck can name. The service checks and saves each in `updateRoutes`. */
export type OtherDeckChange = 'name' | 'sharing_enabled' | 'algorithm_preset' | 'configuration'
export type DeckChanges = Partial<
  Record<SnakeCase<SettingField<keyof typeof DECK_SETTINGS>> | OtherDeckChange, unknown>
>
