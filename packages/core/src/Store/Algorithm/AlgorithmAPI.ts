import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { withBody } from '@core/API/withBody'
import type { DeckId } from '@core/Models/Deck'
import { AlgorithmPreset, AlgorithmType } from '@core/Models/DeckEnums'
import { enumOf } from '@core/Models/enumOf'
import { type Infer, number, string, type } from 'superstruct'

const GET = { method: 'GET' } as const

export const AlgorithmSettingsSchema = type({
  algorithmPreset: enumOf(AlgorithmPreset),
  algorithmType: enumOf(AlgorithmType),
  /** The learning steps, separated by spaces. */
  stepsInMinutes: string(),
  easyBonusPercent: number(),
  intervalModifierPercent: number(),
  maxIntervalMinutes: number(),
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

  updateAlgorithmSettings: (deckId: DeckId, settings: AlgorithmSettings) =>
    fetchInternalAuthorized({
      path: `algorithm_settings/${deckId}`,
      requestInit: withBody('PUT', {
        algorithm_preset: settings.algorithmPreset,
        steps_in_minutes: settings.stepsInMinutes,
        easy_bonus_percent: settings.easyBonusPercent,
        interval_modifier_percent: settings.intervalModifierPercent,
        max_interval_minutes: settings.maxIntervalMinutes,
      }),
      schema: AlgorithmSettingsSchema,
    }),
}
