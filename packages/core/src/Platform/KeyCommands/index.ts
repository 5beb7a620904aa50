import { NativeModule, requireOptionalNativeModule } from 'expo'
import { keyListeners } from './keyListeners'
import type { KeyCommand, KeyCommands as KeyCommandsContract } from './types'

declare class KeyCommandsModule extends NativeModule<{ onPress: (command: KeyCommand) => void }> {
  setCommands(commands: readonly KeyCommand[]): Promise<void>
}

/** The native code uses the same names and bits as `KeyCommands`. */
const module = requireOptionalNativeModule<KeyCommandsModule>('TavoKeyCommands')
module?.addListener('onPress', command => keyListeners.press([command]))

/** While the user edits a text, keys that type a character are no commands. */
export const KeyCommands = {
  modifiers: { mod: 1, alt: 2, shift: 4 },
  inputs: {
    space: 'space',
    enter: 'enter',
    esc: 'esc',
    backspace: 'backspace',
    delete: 'delete',
    up: 'up',
    down: 'down',
    left: 'left',
    right: 'right',
  },
  listen(commands, onPress) {
    const remove = keyListeners.add({ commands, onPress })
    module?.setCommands(keyListeners.getCommands())
    return () => {
      remove()
      module?.setCommands(keyListeners.getCommands())
    }
  },
} satisfies KeyCommandsContract
