import { setTimeout } from 'node:timers/promises'

/** Milliseconds. Only what never happens takes that long, also on a busy machine. */
const PATIENCE = 60_000

/** For what happens in its own time, such as the work that the service does behind a request. */
export async function waitUntil(check: () => boolean | Promise<boolean>) {
  const end = Date.now() + PATIENCE
  while (!(await check())) {
    if (Date.now() > end) throw new Error('What the test waits for did not happen')
    await setTimeout(10)
  }
}
