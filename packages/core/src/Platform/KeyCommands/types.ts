/** One key with the modifiers that are held with it. */
export type KeyCommand = {
  input: string
  /** A set of `KeyCommands.modifiers`; none when absent. */
  modifierFlags?: number
}

/** Presses of a hardware keyboard, whatever part of the app has the focus. */
export type KeyCommands = {
  /** "mod" is the key that commands are given with: ⌘ on Apple's keyboards, Ctrl on others. */
  modifiers: Record<'mod' | 'alt' | 'shift', number>
  /** What the device calls the keys that type nothing. */
  inputs: Record<
    'space' | 'enter' | 'esc' | 'backspace' | 'delete' | 'up' | 'down' | 'left' | 'right',
    string
  >
  /**
   * Calls back with the place in the list of each command that is pressed. The callback tells whether it
   * did something: a browser then holds back what the key does by itself. Returns how to stop.
   */
  listen(commands: readonly KeyCommand[], onPress: (index: number) => boolean): () => void
}
