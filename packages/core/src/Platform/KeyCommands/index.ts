import { NativeEventEmitter, type NativeModule, NativeModules } from 'react-native'
import type { KeyCommand, KeyCommands as KeyCommandsContract } from './types'

type KeyCommandModule = NativeModule & {
  getConstants(): Record<string, string | number | undefined>
  registerKeyCommands(commands: readonly KeyCommand[]): void
  unregisterKeyCommands(commands: readonly KeyCommand[]): void
}

/** Comes with the native code of react-native-key-command. A build without it takes no commands. */
const module: KeyCommandModule | undefined = NativeModules.KeyCommand
const constants = module?.getConstants() ?? {}
const emitter = module && new NativeEventEmitter(module)

const getInput = (name: string, character: string) => String(constants[name] ?? character)
const getModifier = (name: string) => Number(constants[name] ?? 0)

/** A text that is edited takes the keys that it can type before any command does. */
export const KeyCommands = {
  modifiers: {
    mod: getModifier('keyModifierCommand'),
    alt: getModifier('keyModifierOption') || getModifier('keyModifierAlternate'),
    shift: getModifier('keyModifierShift'),
  },
  inputs: {
    space: ' ',
    enter: getInput('keyInputEnter', '\r'),
    esc: getInput('keyInputEscape', ''),
    backspace: getInput('keyInputBackspace', '\b'),
    up: getInput('keyInputUpArrow', ''),
    down: getInput('keyInputDownArrow', ''),
    left: getInput('keyInputLeftArrow', ''),
    right: getInput('keyInputRightArrow', ''),
  },
  listen: (commands, onPress) => {
    if (!module || !emitter) return () => {}
    const subscription = emitter.addListener('onKeyCommand', (pressed: KeyCommand) => {
      commands.forEach((command, index) => {
        const isSameKey = command.input.toLowerCase() === pressed.input.toLowerCase()
        if (isSameKey && (command.modifierFlags ?? 0) === (pressed.modifierFlags ?? 0)) onPress(index)
      })
    })
    module.registerKeyCommands(commands)
    return () => {
      subscription.remove()
      module.unregisterKeyCommands(commands)
    }
  },
} satisfies KeyCommandsContract
