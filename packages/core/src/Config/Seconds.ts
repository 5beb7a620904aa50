/** Delays are in milliseconds. Names that begin with "In" are in seconds. */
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
  /** Converts seconds to milliseconds. */
  calculate: (seconds: number) => seconds * 1000,
} as const
