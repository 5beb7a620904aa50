import { once } from 'node:events'
import { mkdtempSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { createTestStudent } from '../Testing/createTestStudent.ts'
import { spawnService } from '../Testing/spawnService.ts'
import { createTimeHeaders, startTestService } from '../Testing/startTestService.ts'

const CARDS = 200
const ANSWERS_AT_ONCE = 10
const ANSWERS_BEFORE_THE_CRASH = 20

test('a service killed while it takes answers loses none that it confirmed, and keeps no half', async () => {
  const dataFolder = mkdtempSync(join(tmpdir(), 'tavo-crash-'))
  const prepared = await startTestService({ dataFolder })
  const student = await createTestStudent(prepared)
  const deck = await student.createDeck()
  const import_data = Array.from({ length: CARDS }, (_, index) => ({ front_side: `${index}`, back_side: '' }))
  await student.send('POST', 'notes/bulk_create', { deck_id: deck, import_data })
  await student.waitForJobs()
  const cardIds = prepared.db.prepare('SELECT id FROM cards').all()
  await prepared.stop()

  const { child, address } = await spawnService(dataFolder)
  let confirmed = 0
  const unanswered = cardIds.values()
  const sendAnswers = async () => {
    for (const { id } of unanswered) {
      const body = { deck_id: deck, card_id: id, answer: 'good', review_duration_ms: 1 }
      const response = await fetch(`${address}/api/v2/learning/answer?learn_session_start_timestamp=1`, {
        method: 'POST',
        headers: { Authorization: `Bearer ${student.token}`, ...createTimeHeaders(student.now) },
        body: JSON.stringify(body),
      })
      if (!response.ok) return
      confirmed += 1
      if (confirmed === ANSWERS_BEFORE_THE_CRASH) child.kill('SIGKILL')
    }
  }
  // Sent in portions, since the service could take all at once before it is killed.
  const answers = Array.from({ length: ANSWERS_AT_ONCE }, sendAnswers)
  await Promise.allSettled([...answers, once(child, 'exit')])

  const service = await startTestService({ dataFolder })
  const count = (sql: string) => Number(service.db.prepare(`SELECT ${sql} AS count`).get()?.count)
  const logs = count('(SELECT count(*) FROM review_logs)')
  expect(logs).toBeGreaterThanOrEqual(confirmed)
  expect(logs).toBeLessThan(CARDS)
  expect([
    count('(SELECT sum(review_count) FROM card_progresses)'),
    count("(SELECT sum(count) FROM card_counts WHERE state = 'learning')"),
    count('(SELECT sum(studied_cards) FROM user_days)'),
    count('(SELECT cards_studied FROM users)'),
  ]).toEqual([logs, logs, logs, logs])
  await service.close()
})
