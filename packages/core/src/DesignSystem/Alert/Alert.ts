import type { AlertEvent, AlertHostMethods, AlertMethods } from './types'

type Listener = () => void

const listeners: Record<AlertEvent, Set<Listener>> = { onShow: new Set(), onClose: new Set() }
let isOpen = false
let host: AlertHostMethods | undefined
let waiting: ((host: AlertHostMethods) => void)[] = []

function ask(request: (host: AlertHostMethods) => void) {
  if (host) request(host)
  else waiting.push(request)
}

const methods: AlertMethods = {
  show: request => ask(alerts => alerts.show(request)),
  showError: (error, onGotItPress) => ask(alerts => alerts.showError(error, onGotItPress)),
  showSomethingWrong: onGotItPress => ask(alerts => alerts.showSomethingWrong(onGotItPress)),
  confirm: request => ask(alerts => alerts.confirm(request)),
  confirmDestructive: request => ask(alerts => alerts.confirmDestructive(request)),
  confirmSecondary: request => ask(alerts => alerts.confirmSecondary(request)),
  prompt: request => ask(alerts => alerts.prompt(request)),
  serverIsDown: options => ask(alerts => alerts.serverIsDown(options)),
  serverNonCancelableMessage: (title, body) => ask(alerts => alerts.serverNonCancelableMessage(title, body)),
}

/**
 * Shows modal alerts from anywhere. A new alert replaces the current one, except for those in `LASTING_ALERTS`.
 * Alerts requested before the host is mounted appear afterwards.
 */
export const Alert = {
  ...methods,
  checkIsOpen: () => isOpen,
  /** Closes the alert at once, without its animation. */
  closeActiveAlert: (id?: string) => host?.closeActiveAlert(id),
  addListener: (event: AlertEvent, listener: Listener) => {
    listeners[event].add(listener)
  },
  removeListener: (event: AlertEvent, listener: Listener) => {
    listeners[event].delete(listener)
  },
}

/** For the host only: passes on the waiting alerts in order. Returns the function that disconnects it. */
export function connectAlertHost(connected: AlertHostMethods): () => void {
  host = connected
  const requests = waiting
  waiting = []
  for (const request of requests) request(connected)
  return () => {
    if (host === connected) host = undefined
  }
}

/** For the host only. */
export function emitAlertEvent(event: AlertEvent) {
  isOpen = event === 'onShow'
  for (const listener of listeners[event]) listener()
}
