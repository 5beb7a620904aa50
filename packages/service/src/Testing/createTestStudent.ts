import type { TestService } from './startTestService.ts'

/** 10 March 2026, 09:00 UTC. */
export const MORNING = 1_773_133_200
export const DAY = 24 * 60 * 60

interface NewNote {
  front?: string
  back?: string
  reverse?: boolean
  attachments?: Record<string, unknown[]>
}

/** A user with an account of their own, and the few requests that most tests need. */
export async function createTestStudent(service: TestService, now = MORNING) {
  const token = await service.signUpGuest()
  const student = {
    token,
    id: Number(JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString()).id),
    /** Move it to let time pass. */
    now,
    /** Set it to send the same requests again. */
    requestId: '',
    async send(method: string, path: string, body?: unknown) {
      const answer = await student.request(method, path, body)
      if (answer.status !== 200)
        throw new Error(`${method} ${path}: ${answer.status} ${JSON.stringify(answer.data)}`)
      return answer.data
    },
    request: (method: string, path: string, body?: unknown) =>
      service.request(method, path, {
        token: student.token,
        now: student.now,
        id: student.requestId,
        body,
      }),
    async createDeck(name = 'Deck', options: { parent_id?: number } = {}): Promise<number> {
      const { decks } = await student.send('POST', 'decks', { deck: { name, ...options } })
      return decks[0].id
    },
    async getDeck(id: number) {
      const { decks } = await student.send('GET', `decks/${id}`)
      return decks.find((deck: { id: number }) => deck.id === id)
    },
    addNote: (
      deckId: number,
      { front = 'Front', back = 'Back', reverse = false, attachments = {} }: NewNote = {},
    ) =>
      student.send('POST', 'notes', {
        note: {
          template_id: 'basic',
          deck_id: deckId,
          fields: { front_side: front, back_side: back },
          field_attachments_map: attachments,
          reverse,
        },
      }),
    async addNotes(deckId: number, count: number) {
      for (let index = 0; index < count; index++) await student.addNote(deckId, { front: `Front ${index}` })
    },
    getNextCards: (deckId: number, session: number) =>
      student.send(
        'GET',
        `v2/learning/cards?deck_id=${deckId}&limit=7&learn_session_start_timestamp=${session}`,
      ),
    answer: (deckId: number, session: number, cardId: number | string, answer: string, duration = 1000) =>
      student.request('POST', `v2/learning/answer?learn_session_start_timestamp=${session}`, {
        deck_id: deckId,
        card_id: cardId,
        answer,
        review_duration_ms: duration,
      }),
    /** Lets the background work end. */
    async waitForJobs() {
      while (service.db.prepare("SELECT 1 FROM jobs WHERE status = 'running'").get()) {
        await new Promise(resolve => setTimeout(resolve, 5))
      }
    },
  }
  return student
}

export type TestStudent = Awaited<ReturnType<typeof createTestStudent>>
