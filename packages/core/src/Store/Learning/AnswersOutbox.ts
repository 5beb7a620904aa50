import { checkIsMissing, checkIsRefusal, isAPIError } from '@core/API/APIError'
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
import { StoreRegistry } from '../Utils/StoreRegistry'
import { answerDroppedAction } from './LearningActions'
import { LearningAPI } from './LearningAPI'
import { type ReviewedCard, ReviewedCardSchema } from './learningSchemas'

/** Unsent grades in another place: offline study keeps them in its card database. */
type AnswersTable = {
  /**
   * Sends the grades before a time in unix seconds, or all. Returns false while they must wait, and then no later grade
   * may be sent either.
   */
  send: (before?: number) => Promise<boolean>
}

let table: AnswersTable | undefined

type UnsentAnswer = Infer<typeof UnsentAnswerSchema>

const UnsentAnswerSchema = type({
  /** The user of the grade. It waits on the device until this user signs in again. */
  userId: number(),
  reviewedCard: ReviewedCardSchema,
  deckId: number(),
  learnStartTimestamp: number(),
  answeredAt: string(),
})

/** Milliseconds between attempts to send the remaining grades. */
export const PAUSE_BETWEEN_ATTEMPTS = 15_000

/** Expired session, timeout or too many requests: the grade itself is valid and can be sent again. */
const PASSING_STATUSES = [401, 408, 429]

/** Earlier versions stored no user and deleted grades at the sign-out, so these belong to the current user. */
const withUser = (answer: unknown) => ({ userId: SessionIdentity.getCurrent().userId, ...Object(answer) })

/** The grades of all users. A damaged entry must not stop the others from being sent or new ones from being stored. */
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

/** Grades whose turn in their session has yet to come. They are stored, but not sent. */
let held: UnsentAnswer[] = []

/** The grades of the current user that can be sent. */
const read = () =>
  readAll().filter(answer => checkIsOwn(answer) && !held.some(other => isEqual(other, answer)))

const write = (answers: readonly UnsentAnswer[]) =>
  SyncStorage.set(SyncStorageKey.UnsentAnswers, JSON.stringify(answers))

function remove(answer: UnsentAnswer) {
  const answers = readAll()
  const index = answers.findIndex(other => isEqual(other, answer))
  if (index >= 0) write(answers.toSpliced(index, 1))
}

/** Offline, a status comes from something else, such as the sign-in page of a public network. */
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
/**
 * Pending calls of `send`. Each waits for the grade that was the latest at its time, or for the table's grades if there
 * was none.
 */
let waiting: { answer: UnsentAnswer | undefined; resolve: () => void }[] = []

function settle(checkIsSettled: (answer: UnsentAnswer | undefined) => boolean) {
  const settled = waiting.filter(({ answer }) => checkIsSettled(answer))
  waiting = waiting.filter(entry => !settled.includes(entry))
  for (const { resolve } of settled) resolve()
}

async function sendAll() {
  let kept = 0
  isSending = true
  try {
    for (let answer = read()[0]; answer; answer = read()[kept]) {
      const sent = answer
      if (table && !(await table.send(Number(sent.answeredAt)))) return
      // Another user may have signed in meanwhile.
      if (!checkIsOwn(sent)) return
      const error = await post(sent)
      if (error && !checkIsRefused(error)) {
        // There is no connection, so the other grades would fail too.
        if (!isAPIError(error)) return
        kept += 1
        continue
      }
      remove(sent)
      // Grades for deleted cards are dropped.
      if (checkIsMissing(error)) StoreRegistry.getStore().dispatch(answerDroppedAction(sent))
      else if (error) Alert.showError(error)
      settle(other => isEqual(other, sent))
    }
    await table?.send()
  } finally {
    isSending = false
    settle(() => true)
  }
}

/**
 * Sends grades to the service in their original order. They stay on the device until the service has them, so that none
 * is lost by a broken connection, a sign-out or a restart.
 */
export const AnswersOutbox = {
  /** Adds another source of grades. `send` then sends all grades in their original order. */
  join(answersTable: AnswersTable) {
    table = answersTable
  },

  /**
   * Stores a grade at once. The returned function sends it when its turn in the session has come, or drops it: an undo
   * before it can take seconds, in which the user may close the page.
   */
  hold(reviewedCard: ReviewedCard, deckId: DeckId, learnStartTimestamp: number) {
    const answeredAt = getDefaultHeaders()[DefaultHeaderKey.currentTime] ?? ''
    const userId = Number(SessionIdentity.getCurrent().userId)
    const answer = { userId, reviewedCard, deckId, learnStartTimestamp, answeredAt }
    held.push(answer)
    write([...readAll(), answer])
    return ({ isRepeated }: { isRepeated: boolean }) => {
      held = held.filter(other => other !== answer)
      if (isRepeated) remove(answer)
      this.send()
    }
  },

  /** A guest's cards move to the account at the sign-in, and these grades with them. */
  handOver(guestId: number, accountId: number) {
    const answers = readAll()
    if (!answers.some(({ userId }) => userId === guestId)) return
    write(answers.map(answer => (answer.userId === guestId ? { ...answer, userId: accountId } : answer)))
  },

  /** Drops the grades of a deleted account. */
  forget(formerUserId: number) {
    write(readAll().filter(({ userId }) => userId !== formerUserId))
  },

  /** Resolves when all grades so far were sent or have failed. New ones may have been added by then. */
  async send(): Promise<void> {
    const answer = read().at(-1)
    if (!answer && !table) return
    const result = new Promise<void>(resolve => waiting.push({ answer, resolve }))
    if (!isSending) sendAll().catch(error => LogError(error, { prefix: 'AnswersOutbox' }))
    await result
  },

  getDeckIds: () => [...new Set(read().map(({ deckId }) => deckId))],
  getReviewedCards: () => read().map(({ reviewedCard }) => reviewedCard),

  /** Whether any grades are waiting, in total or for one session. */
  checkHasAnswers: (session?: { deckId: DeckId; learnStartTimestamp: number }) =>
    read().some(
      ({ deckId, learnStartTimestamp }) =>
        !session || (deckId === session.deckId && learnStartTimestamp === session.learnStartTimestamp),
    ),
}
