import { getCombinations, type Shortcut } from '@core/DesignSystem/KeyboardShortcuts/Shortcut'
import { CardSideKey } from '@core/Models/Card'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import type { SignedPageMessage } from './CardPageMessage'
import { DOCUMENT_ID } from './documentID'
import { isInteractiveElement } from './isInteractiveElement'
import { openLink } from './openLink'

export type MessageHandlers = {
  onTap?: () => void
  onTTSPress: (side: CardSideKey) => void
  onRequestStopTTS: () => void
  onAITTSFinished?: (side: CardSideKey) => void
  shortcuts?: readonly Shortcut[]
}

const checkHasKeys = (shortcut: Shortcut, keys: string) =>
  shortcut.options?.enabled !== false &&
  getCombinations(shortcut).some(combination => combination.join('+') === keys)

export function processMessage(message: SignedPageMessage, handlers: MessageHandlers) {
  if (message.documentID !== DOCUMENT_ID) return

  const speak = (side: CardSideKey) => {
    HapticFeedback.trigger('light')
    handlers.onTTSPress(side)
  }
  switch (message.action) {
    case 'ttsStop':
      return handlers.onRequestStopTTS()
    case 'ttsFrontSideClicked':
      return speak(CardSideKey.front)
    case 'ttsBackSideClicked':
      return speak(CardSideKey.back)
    case 'clicked':
      return isInteractiveElement(String(message.value)) ? undefined : handlers.onTap?.()
    case 'aiTTSFinished':
      return handlers.onAITTSFinished?.(message.value)
    case 'shortcut':
      return handlers.shortcuts?.find(shortcut => checkHasKeys(shortcut, message.value))?.handler()
    case 'openLink':
      return openLink(message.value)
  }
}
