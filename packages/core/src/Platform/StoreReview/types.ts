export type StoreReview = {
  /** False where no store knows the app. */
  isAvailable: boolean
  /** Lets the user rate the app with the system's own dialog, or on its page in the store. */
  request(): Promise<void>
}
