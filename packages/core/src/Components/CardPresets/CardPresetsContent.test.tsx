import { SyncStorage } from '@core/Storage/SyncStorage'
import {
  prepareCurrentCardPresetIdAction,
  updateDraftCardPresetAction,
} from '@core/Store/CardPresets/CardPresetsSlice'
import { updateDeckSucceededAction } from '@core/Store/Decks/DecksActions'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { act } from '@testing-library/react-native'
import { CardPresetsContent } from './CardPresetsContent'

jest.mock('./Preview/PreviewContent', () => ({ PreviewContent: () => null }))

beforeAll(() => SyncStorage.init())

test('a style from another device is shown once it arrives, unless the user has begun to choose', async () => {
  const deck = buildDeck({ cardPresetId: 1 })
  const { actions, store } = await renderWithStore(<CardPresetsContent deckId={deck.id} />, {
    state: { decks: { decks: [deck] } },
  })
  const arrive = async (cardPresetId: number) => {
    const before = actions.length
    const decks = [{ ...deck, cardPresetId }]
    await act(async () => {
      store.dispatch(updateDeckSucceededAction({ decks, hierarchy: [], templates: [] }))
    })
    return actions.slice(before).some(prepareCurrentCardPresetIdAction.match)
  }
  expect(await arrive(2)).toBe(true)
  await act(async () => {
    store.dispatch(updateDraftCardPresetAction({ data: { fontSize: 30 } }))
  })
  expect(await arrive(3)).toBe(false)
})
