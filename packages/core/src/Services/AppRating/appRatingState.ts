import { Seconds } from '@core/Config/Seconds'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

const APP_RATING_COOLDOWN_MS = Seconds.calculate(2 * Seconds.InDay)
const APP_RATING_MAX_DISLIKE_COUNT = 3

function readFiredTriggers(): string[] {
  try {
    const ids: unknown = JSON.parse(SyncStorage.get(SyncStorageKey.AppRatingFiredTriggers) ?? '[]')
    return Array.isArray(ids) ? ids.filter(id => typeof id === 'string') : []
  } catch {
    return []
  }
}

export const hasFiredTrigger = (id: string) => readFiredTriggers().includes(id)

export async function markTriggerFired(id: string) {
  const ids = readFiredTriggers()
  if (!ids.includes(id)) {
    await SyncStorage.set(SyncStorageKey.AppRatingFiredTriggers, JSON.stringify([...ids, id]))
  }
}

export const touchLastShown = (now = Date.now()) =>
  SyncStorage.setNumber(SyncStorageKey.AppRatingLastShownAt, now)

export function isInCooldown(now = Date.now()) {
  const lastShownAt = SyncStorage.getNumber(SyncStorageKey.AppRatingLastShownAt)
  return lastShownAt > 0 && now - lastShownAt < APP_RATING_COOLDOWN_MS
}

/** True when the user has said often enough that they do not like the app. */
export const isPermanentlyBlocked = () =>
  SyncStorage.getNumber(SyncStorageKey.AppRatingDislikeCount) >= APP_RATING_MAX_DISLIKE_COUNT

export const getHasLiked = () => SyncStorage.getBool(SyncStorageKey.AppRatingHasLiked)

export const setHasLiked = () => SyncStorage.setBool(SyncStorageKey.AppRatingHasLiked, true)

export const incrementDislikeCount = () =>
  SyncStorage.setNumber(
    SyncStorageKey.AppRatingDislikeCount,
    SyncStorage.getNumber(SyncStorageKey.AppRatingDislikeCount) + 1,
  )
