import { integer, max, min, nullable, number, pattern, string } from 'superstruct'

const between = (from: number, to: number) => max(min(number(), from), to)

/** Limits for the interval settings of a deck, in requests and in deck files. */
export const INTERVAL_SCHEMAS = {
  steps_in_minutes: pattern(string(), /^([1-9][0-9]{0,6}( [1-9][0-9]{0,6})*)?$/),
  easy_bonus_percent: between(100, 500),
  interval_modifier_percent: between(50, 200),
  max_interval_minutes: between(1440, 1_440_000),
}

/** Cards a day; null for no limit. */
export const DailyLimitSchema = nullable(max(min(integer(), 0), 1_000_000))
