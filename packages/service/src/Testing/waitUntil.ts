import { setTimeout } from 'node:timers/promises'

/** For what the service does in its own time. */
export async function waitUntil(check: () => boolean) {
  for (let attempt = 0; attempt < 500 && !check(); attempt++) await setTimeout(20)
  if (!check()) throw new Error('What the test waits for did not happen')
}
