export type Locales = {
  /** The tags of the languages that the user prefers, the first first, such as "pt-BR". */
  getPreferred(): readonly string[]
  /** 0 is Sunday. */
  getFirstDayOfWeek(): number
  /** Where the web app keeps the language that it found at the first visit. Phones keep none. */
  kept: Pick<Storage, 'getItem' | 'setItem'> | null
}
