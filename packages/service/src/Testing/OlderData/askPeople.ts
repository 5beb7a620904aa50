import type { TestService } from '../startTestService.ts'
import { waitUntil } from '../waitUntil.ts'

export interface People {
  /** By the clock of their devices. */
  now: number
  people: {
    /** The request by which the person's app signs in. */
    signIn: { path: string; token?: string; body?: object }
    /** By the addresses of the GET requests. */
    answers: Record<string, unknown>
  }[]
}

/** What lasts of an answer. Texts that the service makes may get better, and ids differ for what it still has to copy. */
const LASTING = [
  ...['decks', 'name', 'sharingToken', 'notesCount', 'cardsCount', 'totalCardsCount', 'frozenCardsCount'],
  ...['newCardsCount', 'learningCardsCount', 'graduatedCardsCount', 'date', 'freeze'],
  ...['fields', 'front_side', 'learningState', 'nextReviewAt'],
]

/** Asks all questions anew, once the service has done what an older version left undone. */
export async function askPeople(service: TestService, { now, people }: People): Promise<People> {
  const undone = service.db.prepare(`
    SELECT 1 FROM jobs WHERE status = 'running' UNION ALL SELECT 1 FROM notes WHERE search_text = ''`)
  await waitUntil(() => !undone.get())
  const answerAll = people.map(async ({ signIn, answers }) => {
    const { token } = (await service.request('POST', signIn.path, signIn)).data
    const entries = Object.keys(answers).map(async path => {
      const { status, data } = await service.request('GET', path, { token, now })
      return [path, { status, data: JSON.parse(JSON.stringify(data, LASTING)) }]
    })
    return { signIn, answers: Object.fromEntries(await Promise.all(entries)) }
  })
  return { now, people: await Promise.all(answerAll) }
}
