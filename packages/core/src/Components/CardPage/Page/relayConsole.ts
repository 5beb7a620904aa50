const { parent } = window
const LEVELS = ['log', 'debug', 'info', 'warn', 'error'] as const

/** What the app's log shows of a page on a phone, where nobody sees its console. */
export function relayConsole() {
  for (const level of LEVELS) {
    console[level] = (log: unknown) => {
      parent.postMessage(JSON.stringify({ type: 'Console', data: { type: level, log } }), '*')
    }
  }
}
