import { checkIsRefusal } from '@core/API/APIError'
import type { Deck } from '@core/Models/Deck'
import type { SQLDatabase } from '@core/Platform/SQLite/types'
import { InternetStateManager } from '@core/Services/Connectivity/InternetStateManager'
import { LogError } from '@core/Services/CrashReporting/Log'
import { AnswersOutbox } from '../Learning/AnswersOutbox'
import type { LearningResult, ReviewedCard } from '../Learning/learningSchemas'
import { getOnlineSession } from '../Learning/OnlineSession'
import type { SessionKey, StudySession } from '../Learning/StudySession'
import { getCardDatabase } from './Database/cardDatabase'
import { countDeckCards } from './Database/cards'
import { hideGradedCard, returnCard } from './Database/onlineGrades'
import { getReviewLogs } from './Database/reviewLogs'
import { OfflineSession } from './OfflineSession'

/** In milliseconds. A slower connection counts as none. */
const LONGEST_WAIT = 5000

/** Returns undefined if the step takes too long. The step itself continues. */
async function waitFor(step: Promise<LearningResult | undefined>): Promise<LearningResult | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const tooLong = new Promise<undefined>(resolve => {
    timer = setTimeout(() => resolve(undefined), LONGEST_WAIT)
  })
  try {
    return await Promise.race([step, tooLong])
  } finally {
    clearTimeout(timer)
  }
}

/** Returns undefined if the database is damaged or the device is full: the deck can still be studied online. */
async function tryOnDevice<Result>(task: (database: SQLDatabase) => Promise<Result>) {
  try {
    return await task(await getCardDatabase())
  } catch (error) {
    LogError(error, { prefix: 'Database' })
    return undefined
  }
}

/**
 * Study of a downloaded deck: online while there is a connection, and on the device after the first step without one.
 * It then stays there until the end, so that every grade can be undone.
 */
export class TravellingSession implements StudySession {
  private readonly online: StudySession
  private offline: OfflineSession | undefined

  constructor(
    private readonly deck: Deck,
    key: SessionKey,
  ) {
    this.online = getOnlineSession(key)
  }

  async load(options?: { isSilent?: boolean }) {
    if (!(await this.checkHasCards())) return this.online.load(options)
    return (await this.tryOnline(() => this.loadOnline())) ?? this.goOffline().load()
  }

  /** Returns undefined while grades wait on the device: the service would send their cards again. */
  private async loadOnline() {
    // Sent first, since cards loaded at the same time would not include these grades.
    await AnswersOutbox.send()
    return (await tryOnDevice(getReviewLogs))?.length ? undefined : this.online.load()
  }

  async answer(reviewedCard: ReviewedCard) {
    const canTravel = this.offline !== undefined || (await this.checkHasCards())
    if (canTravel && !this.checkIsOnline()) return this.goOffline().answer(reviewedCard)

    await tryOnDevice(database => hideGradedCard(database, reviewedCard))
    if (!canTravel) return this.online.answer(reviewedCard)
    return (await this.tryOnline(() => this.online.answer(reviewedCard))) ?? this.goOffline().load()
  }

  async undo() {
    if (this.offline) return this.offline.undo()
    const result = await this.online.undo()
    const { data } = result
    if (data?.errorType === null) {
      await tryOnDevice(database => returnCard(database, String(data.card.id)))
    }
    return result
  }

  change(...change: Parameters<StudySession['change']>) {
    return (this.offline ?? this.online).change(...change)
  }

  private checkIsOnline = () => !this.offline && InternetStateManager.getInstance().isConnected()

  /** The cards of a nested deck are stored by its top deck, and studied with it. */
  private async checkHasCards() {
    if (!this.deck.isRootDeck) return false
    return Boolean(await tryOnDevice(database => countDeckCards(database, this.deck.id)))
  }

  private async tryOnline(step: () => Promise<LearningResult | undefined>) {
    if (!this.checkIsOnline()) return undefined
    const result = await waitFor(step())
    // If the service refuses the step, the device must not offer cards either.
    return result?.error && !checkIsRefusal(result.error) ? undefined : result
  }

  private goOffline() {
    this.offline ??= new OfflineSession(this.deck.id)
    return this.offline
  }
}
