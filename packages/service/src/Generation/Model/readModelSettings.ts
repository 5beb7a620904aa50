import type { ModelSettings } from './askModel.ts'

/** Undefined without an address: the service then makes cards by itself. */
export const readModelSettings = ({
  TAVO_MODEL_URL: url,
  TAVO_MODEL_KEY: key,
  TAVO_MODEL: name,
  TAVO_MODEL_DAILY_LETTERS: dailyLetters,
}: NodeJS.ProcessEnv): ModelSettings | undefined =>
  url ? { url, key, name, dailyLetters: Number(dailyLetters) || undefined } : undefined
