import { buildLibraryDeck } from '@core/Testing/Builders/buildLibraryDeck'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { screen } from '@testing-library/react-native'
import { LibraryDeckCell } from './LibraryDeckCell'

test('screen readers say what the numbers of a deck count', async () => {
  const deck = buildLibraryDeck({ cardsCount: 122, downloadsCount: 5 })
  await renderWithStore(<LibraryDeckCell deck={deck} onPress={() => {}} onCardPreviewPress={() => {}} />)
  for (const name of ['122 cards', '5 downloads']) expect(screen.getByLabelText(name)).toBeTruthy()
})
