type Key = Pick<KeyboardEvent, 'key' | 'ctrlKey' | 'altKey' | 'metaKey'>

/** The right Alt key of many keyboards, which writes letters, is Control and Alt at once. */
export const checkIsLetter = ({ key, ctrlKey, altKey, metaKey }: Key) =>
  key.length === 1 && !metaKey && (!ctrlKey || altKey)
