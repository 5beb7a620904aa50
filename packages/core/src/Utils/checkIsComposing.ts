type Key = { key: string; isComposing?: boolean; keyCode?: number }

/**
 * Whether a key belongs to an input method, such as the Escape that takes back a Japanese word. Safari ends the word
 * first, and then marks the key only by this number. Phones do not report such keys.
 */
export const checkIsComposing = ({ isComposing, keyCode }: Key) => isComposing === true || keyCode === 229
