import { connectAlertHost } from '@core/DesignSystem/Alert/Alert'
import type { AlertHostMethods } from '@core/DesignSystem/Alert/types'

/** Records alerts instead of showing them, as [method, ...arguments]. */
export function recordAlerts() {
  const shown: unknown[][] = []
  const record =
    (method: keyof AlertHostMethods) =>
    (...args: unknown[]) => {
      shown.push([method, ...args])
    }
  const disconnect = connectAlertHost({
    show: record('show'),
    showError: record('showError'),
    showSomethingWrong: record('showSomethingWrong'),
    confirm: record('confirm'),
    confirmDestructive: record('confirmDestructive'),
    confirmSecondary: record('confirmSecondary'),
    prompt: record('prompt'),
    serverIsDown: record('serverIsDown'),
    serverNonCancelableMessage: record('serverNonCancelableMessage'),
    closeActiveAlert: record('closeActiveAlert'),
  })
  return { shown, disconnect }
}
