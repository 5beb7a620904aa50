import type { KeyCommand } from './types'

type Listener = { commands: readonly KeyCommand[]; onPress: (index: number) => boolean }

/** The newest first. */
let listeners: readonly Listener[] = []

const checkIsSame = (one: KeyCommand, other: KeyCommand) =>
  one.input.toLowerCase() === other.input.toLowerCase() &&
  (one.modifierFlags ?? 0) === (other.modifierFlags ?? 0)

export const keyListeners = {
  add(listener: Listener) {
    listeners = [listener, ...listeners]
    return () => {
      listeners = listeners.filter(other => other !== listener)
    }
  },
  getCommands: () => listeners.flatMap(({ commands }) => commands),
  /** Passes on the commands of one key press. Returns true if a listener has handled it. */
  press: (pressed: readonly KeyCommand[]) =>
    // Stops at the first listener that handles the press, since a control and its screen often use the same key.
    listeners.some(({ commands, onPress }) => {
      const index = commands.findIndex(command => pressed.some(other => checkIsSame(command, other)))
      return index >= 0 && onPress(index)
    }),
}
