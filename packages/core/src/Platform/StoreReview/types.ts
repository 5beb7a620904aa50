export type StoreReview = {
  /** False if the app is in no store. */
  isAvailable: boolean
  /** Asks for a rating in the system's own dialog, or on the app's page in the store. */
  request(): Promise<void>
}
