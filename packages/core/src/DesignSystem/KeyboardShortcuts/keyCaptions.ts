import { IS_MACOS, IS_WEB_DESKTOP } from '@core/Platform/Flags'

const HAS_CTRL = IS_WEB_DESKTOP && !IS_MACOS

/** The names of keys without a printed character. */
export const KEY_HUMAN_READABLE_MAP: Readonly<Record<string, string | undefined>> = {
  mod: HAS_CTRL ? 'Ctrl' : '⌘',
  alt: HAS_CTRL ? 'Alt' : '⌥',
  backspace: '⌫',
  up: '↑',
  down: '↓',
  shift: '⇧',
  left: '←',
  right: '→',
}
