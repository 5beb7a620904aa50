import { WrappedDataSchema } from '@core/Models/WrappedData'
import { assert } from 'superstruct'
import { createTestStudent, DAY, MORNING } from '../Testing/createTestStudent.ts'
import { startTestService } from '../Testing/startTestService.ts'

const DECEMBER = MORNING - 80 * DAY

test('the year in review tells of one year: its best deck and day, its hardest card, the people of its decks', async () => {
  const service = await startTestService()
  const student = await createTestStudent(service, DECEMBER)
  const study = async (deck: number, answer: string) => {
    for (const { card } of (await student.getNextCards(deck, 1)).cards) {
      await student.answer(deck, 1, card.id, answer)
    }
  }
  const [small, large] = [await student.createDeck('Small'), await student.createDeck('Large')]
  await student.addNote(small)
  await student.addNotes(large, 3)
  expect((await student.request('GET', 'users/wrapped')).status).toBe(404)
  await study(small, 'again')
  await study(large, 'easy')
  // Repetitions on one day don't make a deck the best.
  for (let round = 0; round < 4; round++) {
    student.now += 120
    await study(small, 'again')
  }

  const friend = await createTestStudent(service, DECEMBER)
  const { decks } = await student.send('PUT', `decks/${large}`, { deck: { sharing_enabled: true } })
  await friend.send('POST', 'deck_collaborators', {
    user_id: friend.id,
    sharing_token: decks[0].sharingToken,
  })

  student.now = MORNING
  const recent = await student.createDeck('Next year')
  await student.addNotes(recent, 7)
  await study(recent, 'again')

  const data = await student.send('GET', 'users/wrapped?year=2025')
  assert(data, WrappedDataSchema)
  expect(data).toMatchObject({
    createdCardsCount: 4,
    studiedCardsCount: 4,
    activeDaysCount: 1,
    collaboratorsCount: 1,
    mostProductiveDay: { count: 4 },
    mostProductiveDecks: [
      { deck_name: 'Large', count: 3 },
      { deck_name: 'Small', count: 1 },
    ],
    mostChallengedCard: { deckId: small },
  })
  expect(await student.send('GET', 'users/wrapped')).toMatchObject({
    createdCardsCount: 7,
    activeDaysCount: 1,
  })
  await service.close()
})
