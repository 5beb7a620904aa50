import type { FontSettingsEntry, ScreenDimensionType } from '@core/Models/FontSettings'
import { buildCardPreset } from '@core/Testing/Builders/buildCardPreset'
import {
  cardPresetsReducer,
  getCardPresetsSuccessAction,
  resetDraftCardPresetAction,
  setCurrentCardPresetIdAction,
  updateDraftCardPresetAction,
} from './CardPresetsSlice'

const phoneFont = { fontSize: 18, lineSpacing: null }
const tabletFont = { fontSize: 26, lineSpacing: null }
const dark = buildCardPreset({ fontColor: '#ffffff' })
const data = [
  buildCardPreset({
    id: 3,
    fontSettings: { phone: phoneFont, tablet: tabletFont },
    fontAlignment: 'left',
    dark,
  }),
  buildCardPreset({ id: 5, fontAlignment: 'left' }),
]
const load = (screenDimensionType: ScreenDimensionType) =>
  cardPresetsReducer(undefined, getCardPresetsSuccessAction({ data, screenDimensionType }))
const loaded = load('phone')

/** Starts editing a deck with style 3. */
function edit(
  fontSettings: FontSettingsEntry | null,
  ...changes: Parameters<typeof updateDraftCardPresetAction>[0][]
) {
  const start = cardPresetsReducer(loaded, setCurrentCardPresetIdAction({ id: 3, fontSettings }))
  return changes.reduce(
    (state, change) => cardPresetsReducer(state, updateDraftCardPresetAction(change)),
    start,
  )
}

test('styles are stored with the text settings for the current kind of screen', () => {
  expect(loaded.cardPresetIds).toEqual([3, 5])
  expect(loaded.cardPresetsMap[3]).toMatchObject({ fontSize: 18, fontAlignment: 'left' })
  expect(load('tablet').cardPresetsMap[3]).toMatchObject({ fontSize: 26, fontAlignment: 'left' })
  expect(loaded.cardPresetsMap[5]).toMatchObject({ fontSize: null, fontAlignment: null, lineSpacing: null })
  expect(loaded.cardPresetsMap[5]).not.toHaveProperty('fontSettings')
})

const large: FontSettingsEntry = { size: 24, alignment: 'left' }
const plain: FontSettingsEntry = { size: 20, alignment: 'center', fontFamily: 'default' }

test.each<[string, FontSettingsEntry | null, Parameters<typeof updateDraftCardPresetAction>[0][], boolean]>([
  ['nothing', large, [], false],
  ['another style', large, [{ presetId: 5 }], true],
  ['the same style again, which drops the text settings', large, [{ presetId: 5 }, { presetId: 3 }], true],
  ['the same style over plain text settings', plain, [{ presetId: 5 }, { presetId: 3 }], false],
  [
    'the same style over settings without a font',
    { ...plain, fontFamily: undefined },
    [{ presetId: 3 }],
    true,
  ],
  ['the same style without text settings', null, [{ presetId: 3 }], false],
  ['a size', null, [{ data: { fontSize: 24 } }], true],
  ['a size, and back', null, [{ data: { fontSize: 24 } }, { data: { fontSize: 18 } }], false],
  ['no style at all', null, [{ presetId: 0 }], false],
])('choosing %s', (_, fontSettings, changes, isChange) => {
  expect(edit(fontSettings, ...changes).hasChangedDraftCardPreset).toBe(isChange)
})

test('a draft begins with the style of its deck, and a reset brings that style back', () => {
  const state = edit(large)
  expect(state.draftCardPreset).toMatchObject({
    id: 3,
    fontSize: 24,
    fontAlignment: 'left',
    fontFamily: 'default',
  })
  const changed = edit(large, { presetId: 5 })
  expect(cardPresetsReducer(changed, resetDraftCardPresetAction())).toEqual(state)
  const next = cardPresetsReducer(changed, setCurrentCardPresetIdAction({ id: 5, fontSettings: undefined }))
  expect(next.fontSettings).toBeNull()
})
