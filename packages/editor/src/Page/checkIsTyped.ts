import type { ForwardedKey } from '../Messages/BridgeMessage'

/** The right Alt key of many keyboards writes letters, and is reported as Control and Alt together. */
export const checkIsLetter = ({ key, ctrlKey, altKey, metaKey }: ForwardedKey) =>
  key.length === 1 && !metaKey && (!ctrlKey || altKey)

/** True for keys that can be pressed again later. Browsers copy and paste only when the user presses the keys. */
export const checkIsTyped = (event: ForwardedKey) =>
  event.key.length === 1
    ? checkIsLetter(event) || !/[cvx]/i.test(event.key)
    : /^(Enter|Tab|Escape|Backspace|Delete|Home|End|F10|Arrow.*)$/.test(event.key)
