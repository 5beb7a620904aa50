import type { Sender } from './channel'

const KEY_NAMES: Readonly<Record<string, string>> = {
  ' ': 'space',
  Enter: 'enter',
  Escape: 'esc',
  Backspace: 'backspace',
  ArrowUp: 'up',
  ArrowDown: 'down',
  ArrowLeft: 'left',
  ArrowRight: 'right',
}
const CONTROLS =
  'a[href], button, [role="button"], input, select, textarea, summary, video, audio, [contenteditable]'

/** Letters and digits go by their key, since another alphabet or Shift gives them another character. */
function getKeyName({ key, code }: KeyboardEvent) {
  const [, character] = /^(?:Key|Digit|Numpad)([A-Z\d])$/.exec(code) ?? []
  return KEY_NAMES[key] ?? character ?? (key.length === 1 ? key.toUpperCase() : undefined)
}

/** The page has the keyboard after a tap. What it has no use for goes to the app, as names joined by "+". */
export function listenToKeys(send: Sender) {
  document.addEventListener('keydown', event => {
    const name = getKeyName(event)
    const isForControl = event.target instanceof Element && event.target.closest(CONTROLS)
    if (!event.isTrusted || !name || event.repeat || event.defaultPrevented || isForControl) return

    const modifiers = [
      (event.metaKey || event.ctrlKey) && 'mod',
      event.altKey && 'alt',
      event.shiftKey && 'shift',
    ]
    // The browser would scroll the page.
    if (name === 'space') event.preventDefault()
    send({ action: 'shortcut', value: [...modifiers, name].filter(Boolean).join('+') })
  })
}
