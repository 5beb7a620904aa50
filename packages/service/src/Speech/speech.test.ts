import { afterAll, beforeAll, expect, test } from '@jest/globals'
import { createTestStudent, type TestStudent } from '../Testing/createTestStudent.ts'
import { startTestService, type TestService } from '../Testing/startTestService.ts'

let service: TestService
let student: TestStudent
beforeAll(async () => {
  service = await startTestService()
  student = await createTestStudent(service)
})
afterAll(() => service.close())

async function listen(url: string) {
  const answer = await fetch(url)
  return { status: answer.status, clip: Buffer.from(await answer.arrayBuffer()) }
}

test('what is marked on a card is spoken in its language, and nothing else is', async () => {
  const deck = await student.createDeck()
  await student.addNote(deck, { front: 'The <tts>-v river Nile &amp; its delta</tts>' })
  const [{ card }] = (await student.getNextCards(deck, 1)).cards
  const [part] = card.textToSpeechMap.front
  expect(part).toMatchObject({ text: '-v river Nile & its delta', state: 'generated' })

  const [{ status, clip }, again] = await Promise.all([listen(part.audio_file), listen(part.audio_file)])
  expect(status).toBe(200)
  expect(clip.toString('latin1', 0, 4)).toBe('RIFF')
  // Two seconds of 16 bits at 22,050 Hz.
  expect(clip.length).toBeGreaterThan(40_000)
  expect(again.clip).toEqual(clip)

  const other = new URL(part.audio_file)
  other.searchParams.set('text', 'something else')
  expect((await listen(other.href)).status).toBe(404)
})
