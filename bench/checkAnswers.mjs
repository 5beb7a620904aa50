import { createTestStudent } from '../packages/service/src/Testing/createTestStudent.ts'
import { startTestService } from '../packages/service/src/Testing/startTestService.ts'
import { fillDeck } from './lib/fillDeck.mjs'
import { fillHome } from './lib/fillHome.mjs'
import { loadSource } from './lib/loadSource.mjs'
import { median } from './lib/median.mjs'

const ROUNDS = 30
const DECKS = 500
const NOTES = 3000

async function loadAnswers() {
  const service = await startTestService()
  try {
    const student = await createTestStudent(service)
    service.db.exec('BEGIN')
    fillHome(service.db, student.id, { decks: DECKS, folders: 40 })
    const deckId = fillDeck(service.db, student.id, NOTES)
    service.db.exec('COMMIT')
    return {
      decks: await student.send('GET', 'decks'),
      notes: await student.send('GET', `notes?deck_id=${deckId}&limit=${NOTES}`),
    }
  } finally {
    await service.close()
  }
}

/** The app checks each answer of the service before it uses it. */
export async function measureCheckAnswers() {
  const { DecksDataSchema, NoteSchema } = await loadSource('@core/Models/Deck', '@core/Models/Note')
  const { decks, notes } = await loadAnswers()
  const time = check => {
    const times = []
    for (let round = 0; round < ROUNDS; round++) {
      const start = performance.now()
      check()
      times.push(performance.now() - start)
    }
    return median(times)
  }
  return [
    {
      name: `Checking an answer with ${DECKS} decks`,
      value: time(() => DecksDataSchema.create(decks)),
      unit: 'ms',
      aim: 50,
    },
    {
      name: `  with ${NOTES} notes`,
      value: time(() => notes.map(note => NoteSchema.create(note))),
      unit: 'ms',
      aim: 50,
    },
  ]
}
