export type Locales = {
  /** The user's preferred languages in order, as tags such as "pt-BR". */
  getPreferred(): readonly string[]
  /** 0 means Sunday. */
  getFirstDayOfWeek(): number
  /** The current time zone of a phone, such as "Europe/Berlin". Undefined in browsers, whose dates follow it anyway. */
  getTimeZone(): string | null | undefined
  /** Keeps the language that the web app detected at the first visit. Null on phones. */
  kept: { getItem(key: string): string | null; setItem(key: string, value: string): void } | null
}
