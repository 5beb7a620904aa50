import { Alert } from '@core/DesignSystem/Alert/Alert'
import { LogError } from '@core/Services/CrashReporting/Log'
import { jwtDecode } from 'jwt-decode'

const HEADER = 'show_alert'

/** Shows the message that the service may add to any successful answer. */
export function showServerMessage(headers: Record<string, string>) {
  const token = headers[HEADER]
  if (!token) return
  try {
    const { title, body } = jwtDecode<{ title?: unknown; body?: unknown }>(token)
    if (typeof title !== 'string') throw new Error(`The ${HEADER} header holds no title`)
    Alert.serverNonCancelableMessage(title, typeof body === 'string' ? body : '')
  } catch (error) {
    LogError(error, { prefix: HEADER })
  }
}
