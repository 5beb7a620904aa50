import { LearningState } from '@core/Models/LearningState'
import { useCardMetadataStore } from '@core/Store/CardMetadata/useCardMetadataStore'
import { buildNote } from '@core/Testing/Builders/buildNote'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { NavigationContext } from '@react-navigation/native'
import { act, screen } from '@testing-library/react-native'
import { CardMetadataBulletin } from './CardMetadataBulletin'

const createNavigation = (isFocused: boolean) =>
  ({ isFocused: () => isFocused, addListener: () => () => undefined }) as never

test('of two open deck screens, only the one in front shows the study history of a note, which goes with it', async () => {
  const { unmount } = await renderWithStore(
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
  await unmount()
  expect(useCardMetadataStore.getState().note).toBeUndefined()
})

test('the history says when a card was made and how well it was known each time', async () => {
  await renderWithStore(<CardMetadataBulletin />)
  const noon = new Date(2026, 2, 10, 12).getTime() / 1000
  const metadata = {
    id: 1,
    deckId: 1,
    createdAt: noon,
    nextReviewAt: null,
    learningState: LearningState.good,
    interval: 60,
    reviewCount: 2,
    easeFactor: null,
    avgReviewTime: 8000,
  }
  const review = { interval: null, reviewDurationMs: 65_000 }
  await act(() =>
    useCardMetadataStore.setState({
      note: buildNote(),
      isLoadingMetadata: false,
      metadata: [metadata],
      reviewHistory: [
        { ...review, id: 2, time: noon + 3600, answer: 'good' },
        { ...review, id: 1, time: noon, answer: 'again' },
      ],
    }),
  )
  for (const text of ['Mar 10, 2026', 'Mar 10, 2026 12:00 PM', 'Mar 10, 2026 1:00 PM', 'Again']) {
    expect(screen.getByText(text)).toBeVisible()
  }
})
