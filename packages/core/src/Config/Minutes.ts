export const Minutes = {
  InHour: 60,
  InDay: 24 * 60,
  InWeek: 7 * 24 * 60,
  /** 30 days. */
  InMonth: 30 * 24 * 60,
  /** 365 days. */
  InYear: 365 * 24 * 60,
} as const
