/** A key with its modifiers. */
export type KeyCommand = {
  input: string
  /** A sum of `KeyCommands.modifiers`. By default none. */
  modifierFlags?: number
}

/** Key presses of a hardware keyboard, independent of the focus. */
export type KeyCommands = {
  /** "mod" is ⌘ on Apple's keyboards and Ctrl on others. */
  modifiers: Record<'mod' | 'alt' | 'shift', number>
  /** The device's names for keys that type no character. */
  inputs: Record<
    'space' | 'enter' | 'esc' | 'backspace' | 'delete' | 'up' | 'down' | 'left' | 'right',
    string
  >
  /**
   * Calls back with the index of each pressed command. If the callback returns true, browsers skip the key's default
   * action. Returns the function that stops it.
   */
  listen(commands: readonly KeyCommand[], onPress: (index: number) => boolean): () => void
}
