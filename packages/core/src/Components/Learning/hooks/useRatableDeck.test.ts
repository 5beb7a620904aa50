import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { buildLibraryDeck } from '@core/Testing/Builders/buildLibraryDeck'
import { buildUser } from '@core/Testing/Builders/buildUser'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { useRatableDeck } from './useRatableDeck'

const libraryDeck = buildLibraryDeck({ id: 9 })
const COPY = { clonedFromLibrary: true, clonedFromId: libraryDeck.id }

test.each([
  ['a copy from the library', COPY, 2, libraryDeck],
  ['a copy of a deck that the user has rated', { ...COPY, reviewLeft: true }, 2, undefined],
  ['a copy of the user’s own public deck', COPY, libraryDeck.author.id, undefined],
  ['another deck', {}, 2, undefined],
])('the deck to rate after studying %s', async (_, overrides, userId, expected) => {
  const { getResult } = await renderHookWithStore(() => ({ deck: useRatableDeck(buildDeck(overrides)) }), {
    state: {
      auth: { user: buildUser({ id: userId }) },
      library: { decksMap: { [libraryDeck.id]: libraryDeck } },
    },
  })
  expect(getResult().deck).toBe(expected)
})
