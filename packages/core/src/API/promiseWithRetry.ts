import { promiseErrorStackFix } from './promiseErrorStackFix'

type Options = {
  /** Further attempts after the first. */
  retries: number
  /** Milliseconds. */
  delayBetweenRetries: number
  shouldRetry: (error: unknown) => boolean
  onRetry: (retriesLeft: number) => void
}

async function attempt<Value>(step: () => Promise<Value>, options: Partial<Options>): Promise<Value> {
  const { retries = 5, delayBetweenRetries = 0, shouldRetry, onRetry } = options
  try {
    return await step()
  } catch (error) {
    if (retries <= 0 || shouldRetry?.(error) === false) throw error
    if (delayBetweenRetries > 0) await new Promise(resolve => setTimeout(resolve, delayBetweenRetries))
    onRetry?.(retries - 1)
    return attempt(step, { ...options, retries: retries - 1 })
  }
}

/** Runs a step again while it fails and retries are left. */
export function promiseWithRetry<Value>(step: () => Promise<Value>, options: Partial<Options> = {}) {
  return promiseErrorStackFix(attempt(step, options))
}
