import type { ModelSettings } from './askModel.ts'

/** None when no address is set: the service then makes cards by itself. */
export const readModelSettings = ({
  TAVO_MODEL_URL: url,
  TAVO_MODEL_KEY: key,
  TAVO_MODEL: name,
}: NodeJS.ProcessEnv): ModelSettings | undefined => (url ? { url, key, name } : undefined)
