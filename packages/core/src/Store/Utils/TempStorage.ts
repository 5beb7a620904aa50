/** Flags that live for one run of the app and outlast a sign-out. */
export const TempStorage: {
  isPreloadedLearningDataExpired: boolean
  wasAITemplateUsed: boolean
  debugDeviceModel: string | undefined
  hasShownStreak: boolean
} = {
  isPreloadedLearningDataExpired: false,
  wasAITemplateUsed: false,
  debugDeviceModel: undefined,
  hasShownStreak: false,
}
