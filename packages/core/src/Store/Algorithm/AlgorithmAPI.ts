import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { withBody } from '@core/API/withBody'
import { createSettingSchemas } from '@core/Models/createSettingSchemas'
import type { DeckId } from '@core/Models/Deck'
import { AlgorithmPreset, AlgorithmType } from '@core/Models/DeckEnums'
import { enumOf } from '@core/Models/enumOf'
import { getSnakecaseKeys } from '@rules/snakeCase'
import { INTERVAL_SETTINGS } from '@rules/studySettings'
import { type Infer, type } from 'superstruct'

const GET = { method: 'GET' } as const

export const AlgorithmSettingsSchema = type({
  algorithmPreset: enumOf(AlgorithmPreset),
  algorithmType: enumOf(AlgorithmType),
  ...createSettingSchemas(INTERVAL_SETTINGS),
})
export type AlgorithmSettings = Infer<typeof AlgorithmSettingsSchema>

/** How a deck spaces its repetitions. */
export const AlgorithmAPI = {
  getAlgorithmSettings: (deckId: DeckId) =>
    fetchInternalAuthorized({
      path: `algorithm_settings/${deckId}`,
      requestInit: GET,
      schema: AlgorithmSettingsSchema,
    }),

  updateAlgorithmSettings: (deckId: DeckId, { algorithmType: _, ...settings }: AlgorithmSettings) =>
    fetchInternalAuthorized({
      path: `algorithm_settings/${deckId}`,
      requestInit: withBody('PUT', getSnakecaseKeys(settings)),
      schema: AlgorithmSettingsSchema,
    }),
}
