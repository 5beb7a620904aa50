import { checkIsRefusal, isAPIError } from '@core/API/APIError'
import { baseCallAPI } from '@core/API/callAPI'
import { DefaultHeaderKey, getDefaultHeaders } from '@core/API/DefaultHeaders'
import { SessionIdentity } from '@core/API/SessionIdentity'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { DeckId } from '@core/Models/Deck'
import { InternetStateManager } from '@core/Services/Connectivity/InternetStateManager'
import { LogError } from '@core/Services/CrashReporting/Log'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import isEqual from 'fast-deep-equal'
import { type Infer, is, number, string, type } from 'superstruct'
import { loadDeckAction } from '../Decks/DecksActions'
import { StoreRegistry } from '../Utils/StoreRegistry'
import { LearningAPI } from './LearningAPI'
import { type ReviewedCard, ReviewedCardSchema } from './learningSchemas'

/** Unsent grades that are kept elsewhere: offline study has them in the database of its cards. */
type AnswersTable = {
  /**
   * Sends the grades given before a time, in unix seconds, or all. False while they have to wait: no younger grade
   * may reach the service before them.
   */
  send: (before?: number) => Promise<boolean>
}

let table: AnswersTable | undefined

type UnsentAnswer = Infer<typeof UnsentAnswerSchema>

const UnsentAnswerSchema = type({
  /** Whose grade it is: it waits on the device until this user is signed in again. */
  userId: number(),
  reviewedCard: ReviewedCardSchema,
  deckId: number(),
  learnStartTimestamp: number(),
  answeredAt: string(),
})

/** Milliseconds between attempts to send what the service did not take. */
export const PAUSE_BETWEEN_ATTEMPTS = 15_000

/** Session over, too slow, too many requests: the answer itself is fine. */
const PASSING_STATUSES = [401, 408, 429]

/** Earlier versions named no user, and deleted the grades at a sign-out: they are of whoever is signed in. */
const withUser = (answer: unknown) => ({ userId: SessionIdentity.getCurrent().userId, ...Object(answer) })

/** Those of every user. A damaged entry must neither keep the others from being sent nor new ones from being kept. */
function readAll(): UnsentAnswer[] {
  try {
    const answers: unknown = JSON.parse(SyncStorage.get(SyncStorageKey.UnsentAnswers) ?? '[]')
    return Array.isArray(answers)
      ? answers.map(withUser).filter(answer => is(answer, UnsentAnswerSchema))
      : []
  } catch (error) {
    LogError(error, { prefix: 'AnswersOutbox' })
    return []
  }
}

const checkIsOwn = ({ userId }: UnsentAnswer) => userId === SessionIdentity.getCurrent().userId

/** Those of whoever is signed in. */
const read = () => readAll().filter(checkIsOwn)

const write = (answers: readonly UnsentAnswer[]) =>
  SyncStorage.set(SyncStorageKey.UnsentAnswers, JSON.stringify(answers))

function remove(answer: UnsentAnswer) {
  const answers = readAll()
  const index = answers.findIndex(other => isEqual(other, answer))
  if (index >= 0) write(answers.toSpliced(index, 1))
}

/** Without a connection, a status comes from somewhere else, such as the sign-in page of a public network. */
const checkIsRefused = (error: Error) =>
  InternetStateManager.getInstance().isConnected() &&
  checkIsRefusal(error) &&
  !PASSING_STATUSES.includes(error.status)

async function post({ reviewedCard, deckId, learnStartTimestamp, answeredAt }: UnsentAnswer) {
  const { error } = await baseCallAPI(
    LearningAPI.loadAheadLogCardReview,
    reviewedCard,
    deckId,
    learnStartTimestamp,
    answeredAt,
  )
  return error
}

let isSending = false
/** Callers of `send`: each waits for the answer that was the latest one then, or without any for the table's grades. */
let waiting: { answer: UnsentAnswer | undefined; resolve: () => void }[] = []

function settle(checkIsSettled: (answer: UnsentAnswer | undefined) => boolean) {
  const settled = waiting.filter(({ answer }) => checkIsSettled(answer))
  waiting = waiting.filter(entry => !settled.includes(entry))
  for (const { resolve } of settled) resolve()
}

const checkIsMissing = (error: Error) => isAPIError(error) && error.status === 404

async function sendAll() {
  let kept = 0
  const incompleteDeckIds = new Set<DeckId>()
  isSending = true
  try {
    for (let answer = read()[0]; answer; answer = read()[kept]) {
      const sent = answer
      if (table && !(await table.send(Number(sent.answeredAt)))) return
      // Somebody else may have signed in meanwhile.
      if (!checkIsOwn(sent)) return
      const error = await post(sent)
      if (error && !checkIsRefused(error)) {
        // No answer at all: the others would fare no better.
        if (!isAPIError(error)) return
        kept += 1
        continue
      }
      remove(sent)
      if (error && !checkIsMissing(error)) Alert.showError(error)
      // A card that is gone needs no grade. The whole deck may be gone, and the user still studies it.
      if (error && checkIsMissing(error) && !incompleteDeckIds.has(sent.deckId)) {
        incompleteDeckIds.add(sent.deckId)
        StoreRegistry.getStore().dispatch(loadDeckAction({ deckId: sent.deckId }))
      }
      settle(other => isEqual(other, sent))
    }
    await table?.send()
  } finally {
    isSending = false
    settle(() => true)
  }
}

/**
 * Grades on their way to the service, in the order in which they were given. They are kept on the device until the
 * service has them, so that neither a lost connection nor a sign-out nor the end of the app loses one.
 */
export const AnswersOutbox = {
  /** From now on `send` covers these grades too, all of them in the order in which they were given. */
  join(answersTable: AnswersTable) {
    table = answersTable
  },

  add(reviewedCard: ReviewedCard, deckId: DeckId, learnStartTimestamp: number) {
    const answeredAt = getDefaultHeaders()[DefaultHeaderKey.currentTime] ?? ''
    const userId = Number(SessionIdentity.getCurrent().userId)
    write([...readAll(), { userId, reviewedCard, deckId, learnStartTimestamp, answeredAt }])
    this.send()
  },

  /** A guest's cards move into the account that the guest signs in to, and the grades follow them. */
  handOver(guestId: number, accountId: number) {
    const answers = readAll()
    if (!answers.some(({ userId }) => userId === guestId)) return
    write(answers.map(answer => (answer.userId === guestId ? { ...answer, userId: accountId } : answer)))
  },

  /** The account is deleted. */
  forget(formerUserId: number) {
    write(readAll().filter(({ userId }) => userId !== formerUserId))
  },

  /** Resolves when the answers given so far have been sent or have failed to be. More may follow them by then. */
  async send(): Promise<void> {
    const answer = read().at(-1)
    if (!answer && !table) return
    const result = new Promise<void>(resolve => waiting.push({ answer, resolve }))
    if (!isSending) sendAll().catch(error => LogError(error, { prefix: 'AnswersOutbox' }))
    await result
  },

  getDeckIds: () => [...new Set(read().map(({ deckId }) => deckId))],
  getReviewedCards: () => read().map(({ reviewedCard }) => reviewedCard),

  /** Whether answers are waiting: any, or those of one session. */
  checkHasAnswers: (session?: { deckId: DeckId; learnStartTimestamp: number }) =>
    read().some(
      ({ deckId, learnStartTimestamp }) =>
        !session || (deckId === session.deckId && learnStartTimestamp === session.learnStartTimestamp),
    ),
}
