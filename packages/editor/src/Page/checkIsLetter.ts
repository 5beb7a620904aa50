type Key = Pick<KeyboardEvent, 'key' | 'ctrlKey' | 'altKey' | 'metaKey'>

/** The right Alt key of many keyboards writes letters, and is reported as Control and Alt together. */
export const checkIsLetter = ({ key, ctrlKey, altKey, metaKey }: Key) =>
  key.length === 1 && !metaKey && (!ctrlKey || altKey)
