import type { WrappedData } from '@core/Models/WrappedData'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { createSlides } from './createSlides'

test('a year in which the user studied nothing is shown too, without the pages for which there is no data', async () => {
  // The service's data is used even when it does not fit the schema.
  const wrappedData = {
    activeDaysCount: 0,
    longestStreak: 0,
    collaboratorsCount: 0,
    attachmentsCount: 0,
    studiedCardsCount: 0,
    createdCardsCount: 0,
    daysWithUs: 3,
    mostProductiveDecks: [],
  } as unknown as WrappedData
  const slides = createSlides(wrappedData)
  expect(slides).toHaveLength(11)
  for (const { Page } of slides) {
    const page = <Page wrappedData={wrappedData} size={{ width: 360, height: 720 }} isSnapshotMode={false} />
    const { unmount } = await renderWithStore(page)
    await unmount()
  }
})
