import { NativeModule, requireOptionalNativeModule } from 'expo'
import { keyListeners } from './keyListeners'
import type { KeyCommand, KeyCommands as KeyCommandsContract } from './types'

declare class KeyCommandsModule extends NativeModule<{ onPress: (command: KeyCommand) => void }> {
  setCommands(commands: readonly KeyCommand[]): Promise<void>
}

/** Its native code knows the names and bits of `KeyCommands`. */
const module = requireOptionalNativeModule<KeyCommandsModule>('TavoKeyCommands')
module?.addListener('onPress', command => keyListeners.press([command]))

/** A text that is edited takes the keys that it can type before any command does. */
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
