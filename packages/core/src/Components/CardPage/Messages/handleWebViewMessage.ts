import { LogError } from '@core/Services/CrashReporting/Log'
import { type MessageHandlers, processMessage } from './processMessage'

function parseMessage(data: string) {
  try {
    return JSON.parse(data)
  } catch {
    return undefined
  }
}

/** Gets the messages of a card page unparsed, since the card's own scripts can send anything. */
export function handleWebViewMessage({ data, ...handlers }: MessageHandlers & { data: string }) {
  const message = parseMessage(data)
  if (!message?.action) return
  try {
    processMessage(message, handlers)
  } catch (error) {
    LogError(error, { extra: { action: message.action } })
  }
}
