import { boolean, enums, type Infer, nullable, number, optional, record, string, type } from 'superstruct'
import { DailyLimitSchema } from '../Algorithm/algorithmLimits.ts'
import { createCardPresets } from '../CardPresets/CardPresets.ts'
import { RequestError } from '../Server/RequestError.ts'
import { readBody } from '../Server/readBody.ts'
import { readId } from '../Server/readQuery.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { changePreset, getPresetColumns, type StudyColumns, updateStudyColumns } from './changePreset.ts'
import { checkDeckName } from './checkDeckName.ts'
import { loadDecksData } from './createDecksData.ts'
import { listTreeIds } from './deckTree.ts'
import { getDeck, getOwnDeck } from './getDeck.ts'

const FontSettingsSchema = record(
  enums(['desktop', 'tablet', 'phone']),
  nullable(
    type({
      size: number(),
      alignment: enums(['left', 'center', 'right']),
      // The app sends the changed entry in one spelling and the others as it holds them.
      font_family: optional(nullable(string())),
      fontFamily: optional(nullable(string())),
    }),
  ),
)

const ChangesSchema = type({
  name: optional(string()),
  sharing_enabled: optional(boolean()),
  shuffle_cards_enabled: optional(boolean()),
  offline_mode_enabled: optional(boolean()),
  card_preset_id: optional(enums(createCardPresets('').map(({ id }) => id))),
  font_settings: optional(FontSettingsSchema),
  tts_whole_card_pronunciation: optional(boolean()),
  tts_autoplay_enabled: optional(boolean()),
  tts_front_side_language: optional(nullable(string())),
  tts_back_side_language: optional(nullable(string())),
  algorithm_preset: optional(enums(['general', 'languages', 'medical', 'speed_learning'])),
  configuration: optional(
    type({
      maxCards: type({ maxCardsPerDay: DailyLimitSchema }),
      newCards: type({ newCardsPerDay: DailyLimitSchema }),
    }),
  ),
})
type Changes = Infer<typeof ChangesSchema>

const toNumber = (value: boolean | undefined) => (value === undefined ? undefined : Number(value))

function toFontSettings(settings: Changes['font_settings']) {
  if (!settings) return undefined
  const entries = Object.entries(settings).map(([screen, entry]) => {
    const fontFamily = entry?.font_family ?? entry?.fontFamily
    return [
      screen,
      entry && { size: entry.size, alignment: entry.alignment, ...(fontFamily && { fontFamily }) },
    ]
  })
  return JSON.stringify(Object.fromEntries(entries))
}

/** The user's own way of studying the tree. */
const toSettings = (changes: Changes): StudyColumns => ({
  shuffle_cards: toNumber(changes.shuffle_cards_enabled),
  offline_mode: toNumber(changes.offline_mode_enabled),
  card_preset_id: changes.card_preset_id,
  font_settings: toFontSettings(changes.font_settings),
  tts_whole_card: toNumber(changes.tts_whole_card_pronunciation),
  tts_autoplay: toNumber(changes.tts_autoplay_enabled),
  tts_front_language: changes.tts_front_side_language,
  tts_back_language: changes.tts_back_side_language,
  new_cards_per_day: changes.configuration?.newCards.newCardsPerDay,
  max_cards_per_day: changes.configuration?.maxCards.maxCardsPerDay,
})

export function registerUpdateRoutes(api: ServiceApp) {
  api.put('/decks/:id{[0-9]+}', async c => {
    const { db } = c.var
    const deck = getDeck(c, readId(c))
    const { deck: changes } = await readBody(c, type({ deck: ChangesSchema }))
    if (changes.name !== undefined) {
      db.prepare('UPDATE decks SET name = ? WHERE id = ?').run(
        checkDeckName(changes.name),
        getOwnDeck(c, deck.id).id,
      )
    }
    if (changes.sharing_enabled !== undefined) {
      // The link would open all decks of the tree.
      if (deck.id !== deck.root_id) throw new RequestError(422, 'Only a whole deck can be shared')
      db.prepare('UPDATE decks SET sharing_enabled = ? WHERE id = ?').run(
        Number(changes.sharing_enabled),
        getOwnDeck(c, deck.id).id,
      )
    }
    if (changes.algorithm_preset) {
      changePreset(c, deck, changes.algorithm_preset, getPresetColumns(changes.algorithm_preset))
    }
    updateStudyColumns(c, deck.root_id, toSettings(changes))
    // Settings hold for the whole tree, and so does the answer.
    const others = listTreeIds(db, deck.root_id).filter(id => id !== deck.id)
    return c.json(loadDecksData(c, [deck.id, ...others]))
  })
}
