/** Delays are milliseconds, all that begins with "In" is seconds. */
export const Seconds = {
  Zero: 0,
  Half: 500,
  One: 1000,
  InMinute: 60,
  InHour: 60 * 60,
  InDay: 24 * 60 * 60,
  InWeek: 7 * 24 * 60 * 60,
  /** 30 days. */
  InMonth: 30 * 24 * 60 * 60,
  /** 365 days. */
  InYear: 365 * 24 * 60 * 60,
  /** Seconds as milliseconds. */
  calculate: (seconds: number) => seconds * 1000,
} as const
