const { parent } = window
const LEVELS = ['log', 'debug', 'info', 'warn', 'error'] as const

/** Passes the console of a card page on to the app's log: a phone shows no console of a web view. */
export function relayConsole() {
  for (const level of LEVELS) {
    console[level] = (log: unknown) => {
      parent.postMessage(JSON.stringify({ type: 'Console', data: { type: level, log } }), '*')
    }
  }
  const logMessage = ({ data }: MessageEvent) =>
    console.log(`[test] Received message: ${JSON.stringify(data)}`)
  window.addEventListener('message', logMessage, true)
}
