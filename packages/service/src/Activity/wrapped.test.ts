import { WrappedDataSchema } from '@core/Models/WrappedData'
import { assert } from 'superstruct'
import { createTestStudent, DAY } from '../Testing/createTestStudent.ts'
import { startTestService } from '../Testing/startTestService.ts'

test('the year in review names the best deck and day and the hardest card', async () => {
  const service = await startTestService()
  const student = await createTestStudent(service)
  const [small, large] = [await student.createDeck('Small'), await student.createDeck('Large')]
  await student.addNote(small)
  await student.addNotes(large, 3)
  expect((await student.request('GET', 'users/wrapped')).status).toBe(404)

  for (const deck of [small, large]) {
    for (const { card } of (await student.getNextCards(deck, 1)).cards) {
      await student.answer(deck, 1, card.id, deck === small ? 'again' : 'easy')
    }
  }
  student.now += 3 * DAY
  const data = await student.send('GET', 'users/wrapped')
  assert(data, WrappedDataSchema)
  expect(data).toMatchObject({
    createdCardsCount: 4,
    studiedCardsCount: 4,
    mostProductiveDay: { count: 4 },
    mostProductiveDecks: [
      { deck_name: 'Large', count: 3 },
      { deck_name: 'Small', count: 1 },
    ],
    mostChallengedCard: { deckId: small },
  })
  await service.close()
})
