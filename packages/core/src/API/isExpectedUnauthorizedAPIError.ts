/** Requests whose 401 answer is a normal event. */
const EXPECTED: [method: string, path: RegExp][] = [
  ['GET', /^decks\/[^/?]+$/],
  ['GET', /^decks\/light_collection$/],
  ['GET', /^notes(?:\?|$)/],
  ['GET', /^notes\/find_duplicates(?:\?|$)/],
  ['GET', /^v2\/learning\/start(?:\?|$)/],
  ['GET', /^events\/check(?:\?|$)/],
  ['POST', /^streaks\/current_day_streak_shown$/],
  ['POST', /^users\/cello_jwt$/],
]

export function isExpectedUnauthorizedAPIError(method: string, logPath: string) {
  return EXPECTED.some(([expected, path]) => expected === method && path.test(logPath))
}
