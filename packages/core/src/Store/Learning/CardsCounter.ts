import { DateService } from '@core/Services/Dates/DateService'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

/** One key for each local day. */
const getKey = () => DateService.format('DD-MM-YYYY')

const getToday = (key: SyncStorageKey) => SyncStorage.getRecordNumber(key, getKey())
const incrementToday = (key: SyncStorageKey) => SyncStorage.setRecordNumber(key, getKey(), getToday(key) + 1)

const getTotal = (key: SyncStorageKey) => SyncStorage.getNumber(key) || 0

/** Counts the user's studied cards on this device, for analytics and reminders. */
export const CardsCounter = {
  getCardsLearnedToday: () => getToday(SyncStorageKey.TotalCardsLearnedPerDay),
  getTotalCardsLearned: () => getTotal(SyncStorageKey.TotalCardsLearned),
  getTTSPlayedToday: () => getToday(SyncStorageKey.TotalTTSPlayedPerDay),
  getTypeInValueAnswersToday: () => getToday(SyncStorageKey.TotalTypeInValueAnswersPerDay),
  getTotalCardsCreated: () => getTotal(SyncStorageKey.TotalCardsCreated),

  incrementCardsLearned() {
    incrementToday(SyncStorageKey.TotalCardsLearnedPerDay)
    SyncStorage.setNumber(SyncStorageKey.TotalCardsLearned, this.getTotalCardsLearned() + 1)
  },
  incrementTTSPlayed: () => incrementToday(SyncStorageKey.TotalTTSPlayedPerDay),
  incrementTypeInValueAnswers: () => incrementToday(SyncStorageKey.TotalTypeInValueAnswersPerDay),
  incrementCardsCreated: (count: number) =>
    SyncStorage.setNumber(
      SyncStorageKey.TotalCardsCreated,
      getTotal(SyncStorageKey.TotalCardsCreated) + count,
    ),
}
