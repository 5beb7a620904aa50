/** Flags that live for one run of the app and outlast a sign-out. */
export const TempStorage: {
  wasAITemplateUsed: boolean
  debugDeviceModel: string | undefined
  /** The user and the calendar day whose celebration has been shown, also when the service could not be told. */
  shownStreak: string | undefined
} = {
  wasAITemplateUsed: false,
  debugDeviceModel: undefined,
  shownStreak: undefined,
}
