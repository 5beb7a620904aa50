/** Flags for one run of the app, which a sign-out does not reset. */
export const TempStorage: {
  wasAITemplateUsed: boolean
  debugDeviceModel: string | undefined
  /** The user and day of the last celebration, kept in case the service could not be told. */
  shownStreak: string | undefined
} = {
  wasAITemplateUsed: false,
  debugDeviceModel: undefined,
  shownStreak: undefined,
}
