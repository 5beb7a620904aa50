import { enums, type } from 'superstruct'
import { type AlgorithmPreset, getAlgorithmType } from '../Algorithm/AlgorithmPresets.ts'
import { INTERVAL_SCHEMAS } from '../Algorithm/algorithmLimits.ts'
import { getUser } from '../Server/getUser.ts'
import { RequestError } from '../Server/RequestError.ts'
import { readBody } from '../Server/readBody.ts'
import { readId } from '../Server/readQuery.ts'
import type { ServiceApp, ServiceContext } from '../Server/ServiceContext.ts'
import { updateStudyColumns } from './changePreset.ts'
import { type DeckAccess, getDeck } from './getDeck.ts'

const SettingsSchema = type({
  algorithm_preset: enums(['custom', 'general', 'languages', 'medical']),
  ...INTERVAL_SCHEMAS,
})

type SettingsRow = {
  algorithm_preset: AlgorithmPreset
  steps_in_minutes: string
  easy_bonus_percent: number
  interval_modifier_percent: number
  max_interval_minutes: number
}

function loadSettings(c: ServiceContext, { root_id }: DeckAccess) {
  const row = c.var.db
    .prepare('SELECT * FROM deck_members WHERE deck_id = ? AND user_id = ?')
    .get(root_id, getUser(c).id) as SettingsRow
  return {
    algorithmPreset: row.algorithm_preset,
    algorithmType: getAlgorithmType(row.algorithm_preset),
    stepsInMinutes: row.steps_in_minutes,
    easyBonusPercent: row.easy_bonus_percent,
    intervalModifierPercent: row.interval_modifier_percent,
    maxIntervalMinutes: row.max_interval_minutes,
  }
}

export function registerAlgorithmRoutes(api: ServiceApp) {
  api.get('/algorithm_settings/:id{[0-9]+}', c => c.json(loadSettings(c, getDeck(c, readId(c)))))

  api.put('/algorithm_settings/:id{[0-9]+}', async c => {
    const deck = getDeck(c, readId(c))
    const values = await readBody(c, SettingsSchema)
    // A page that was opened before the deck changed to fast review must not undo that: all progress would be lost.
    if (getAlgorithmType(deck.algorithm_preset) === 'speedLearning') {
      throw new RequestError(
        409,
        'These settings are for spaced repetition',
        'The deck is studied by Fast review now.',
      )
    }
    updateStudyColumns(c, deck.root_id, values)
    return c.json(loadSettings(c, deck))
  })
}
