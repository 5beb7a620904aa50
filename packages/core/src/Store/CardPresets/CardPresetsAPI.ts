import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { CardPresetAPISchema } from '@core/Models/CardPreset'
import { array } from 'superstruct'

export const CardPresetsAPIResponseSchema = array(CardPresetAPISchema)

export const CardPresetsAPI = {
  getCardPresets: () =>
    fetchInternalAuthorized({
      path: 'card_presets',
      requestInit: { method: 'GET' },
      schema: CardPresetsAPIResponseSchema,
    }),
}
