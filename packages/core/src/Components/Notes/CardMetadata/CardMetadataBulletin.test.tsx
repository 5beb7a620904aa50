import { useCardMetadataStore } from '@core/Store/CardMetadata/useCardMetadataStore'
import { buildNote } from '@core/Testing/Builders/buildNote'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { NavigationContext } from '@react-navigation/native'
import { act, screen } from '@testing-library/react-native'
import { CardMetadataBulletin } from './CardMetadataBulletin'

const createNavigation = (isFocused: boolean) =>
  ({ isFocused: () => isFocused, addListener: () => () => undefined }) as never

test('of two decks that lie one over the other, only the one in front shows how a note was studied', async () => {
  await renderWithStore(
    <>
      <NavigationContext value={createNavigation(false)}>
        <CardMetadataBulletin />
      </NavigationContext>
      <NavigationContext value={createNavigation(true)}>
        <CardMetadataBulletin />
      </NavigationContext>
    </>,
  )
  await act(() => useCardMetadataStore.setState({ note: buildNote(), isLoadingMetadata: true }))
  expect(screen.getAllByText('Learning history')).toHaveLength(1)
})
