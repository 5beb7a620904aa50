import { translationTable } from '@core/Localisation/TranslationTable'
import { buildLibraryDeck } from '@core/Testing/Builders/buildLibraryDeck'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { screen } from '@testing-library/react-native'
import { DeckFigures } from './DeckFigures'

test('a rating has the decimal separator of the app’s language', async () => {
  translationTable.setLocale('de')
  const deck = buildLibraryDeck({ rating: { average: 4.5, count: 2, ratingBreakdown: {} } })
  await renderWithStore(<DeckFigures deck={deck} />)
  expect(screen.getByText('4,5')).toBeTruthy()
})
