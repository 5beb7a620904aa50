import { setTimeout } from 'node:timers/promises'
import { createNote } from '../packages/service/src/Notes/saveNote.ts'
import { createTestStudent } from '../packages/service/src/Testing/createTestStudent.ts'
import { startTestService } from '../packages/service/src/Testing/startTestService.ts'
import { median } from './lib/median.mjs'

const SMALL = 100
const LARGE = 100_000
const SUBDECKS = 40
const ROUNDS = 200
const DAY = 24 * 60 * 60

async function createCollection(service, cards) {
  const { db } = service
  const student = await createTestStudent(service)
  const root = await student.createDeck()
  const decks = [root]
  for (let index = 0; index < SUBDECKS; index++)
    decks.push(await student.createDeck('Part', { parent_id: root }))
  db.exec('BEGIN')
  for (let index = 0; index < cards; index++) {
    const fields = {
      front_side: `<p>Question ${(index * 7919) % cards}</p>`,
      back_side: `<p>Answer ${index}</p>`,
    }
    const content = { fields, attachments: {}, isReversed: false }
    const deckId = index % 2 ? root : decks[index % decks.length]
    createNote(db, { deckId, templateId: 'basic', content, source: 'added' }, student.now - cards + index)
  }
  const { id } = student
  // A third of the cards is mastered and due over the next and the last weeks, some are being learned.
  db.exec(`
    UPDATE card_progresses SET state = 'graduated', interval_minutes = 14400, ease_percent = 250, review_count = 5,
      next_review_at = ${student.now} - 20 * ${DAY} + (card_id % 60) * ${DAY}, last_review_at = 1
      WHERE user_id = ${id} AND card_id % 3 = 0;
    UPDATE card_progresses SET state = 'learning', next_review_at = ${student.now} - 600 + card_id % 1200
      WHERE user_id = ${id} AND card_id % 50 = 1;
    UPDATE deck_members SET max_cards_per_day = NULL WHERE user_id = ${id};
    COMMIT`)
  // Old connections must close before the next request uses one of them.
  await setTimeout(100)
  return { student, root }
}

/** The median of each request. */
async function timeRequests({ student, root }) {
  const times = new Map()
  const time = async (name, step) => {
    const start = performance.now()
    const result = await step()
    times.set(name, [...(times.get(name) ?? []), performance.now() - start])
    return result
  }
  for (let round = 0; round < ROUNDS; round++) {
    student.now += 1
    const { cards } = await time('next seven cards', () => student.getNextCards(root, 1))
    await time('an answer', () => student.answer(root, 1, cards[0].card.id, 'good'))
    await time('undo', () =>
      student.send('DELETE', `learning/undo?deck_id=${root}&learn_session_start_timestamp=1`),
    )
    await time('notes, newest first', () => student.send('GET', `notes?deck_id=${root}`))
    await time('notes by next review', () =>
      student.send('GET', `notes?deck_id=${root}&sort_by=next_review_at&order=ASC`),
    )
    await time('notes by alphabet', () =>
      student.send('GET', `notes?deck_id=${root}&sort_by=alphabetical&order=ASC`),
    )
    await time('the decks with their counters', () => student.send('GET', 'decks'))
  }
  return new Map([...times].map(([name, list]) => [name, median(list)]))
}

/** How fast the service answers a user with a large collection. */
export async function measureService() {
  const service = await startTestService()
  try {
    const small = await timeRequests(await createCollection(service, SMALL))
    const large = await timeRequests(await createCollection(service, LARGE))
    return [...large].map(([name, value], index) => ({
      name: index === 0 ? `Service with ${LARGE} cards: ${name}` : `  ${name}`,
      value,
      unit: 'ms',
      aim: 50,
      base: small.get(name),
      of: `${SMALL} cards`,
    }))
  } finally {
    await service.close()
  }
}
