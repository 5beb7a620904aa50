import { IS_WEB_WINDOWS } from '@core/Platform/Flags'

/** How keys are called that have more than a character on them. */
export const KEY_HUMAN_READABLE_MAP: Readonly<Record<string, string | undefined>> = {
  mod: IS_WEB_WINDOWS ? 'Ctrl' : '⌘',
  alt: IS_WEB_WINDOWS ? 'Alt' : '⌥',
  backspace: '⌫',
  up: '↑',
  down: '↓',
  shift: '⇧',
  left: '←',
  right: '→',
}
