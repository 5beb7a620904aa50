/** Flags that live for one run of the app and outlast a sign-out. */
export const TempStorage: {
  isPreloadedLearningDataExpired: boolean
  wasAITemplateUsed: boolean
  debugDeviceModel: string | undefined
  /** The user and the calendar day whose celebration has been shown, also when the service could not be told. */
  shownStreak: string | undefined
} = {
  isPreloadedLearningDataExpired: false,
  wasAITemplateUsed: false,
  debugDeviceModel: undefined,
  shownStreak: undefined,
}
