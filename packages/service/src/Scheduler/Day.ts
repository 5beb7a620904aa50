/** The user's calendar day. Offsets are minutes from local time to UTC, as a device gives them: -120 in UTC+2. */

export const DAY_SECONDS = 24 * 60 * 60

const getDayNumber = (time: number, timezoneOffset: number) =>
  Math.floor((time - timezoneOffset * 60) / DAY_SECONDS)

/** Unix seconds of the midnight before `time`. */
export const getDayStart = (time: number, timezoneOffset: number) =>
  getDayNumber(time, timezoneOffset) * DAY_SECONDS + timezoneOffset * 60

/** "YYYY-MM-DD" */
export const getDay = (time: number, timezoneOffset: number) => toDay(getDayNumber(time, timezoneOffset))

export const addDays = (day: string, days: number) => toDay(Date.parse(day) / 1000 / DAY_SECONDS + days)

const toDay = (dayNumber: number) => new Date(dayNumber * DAY_SECONDS * 1000).toISOString().slice(0, 10)
