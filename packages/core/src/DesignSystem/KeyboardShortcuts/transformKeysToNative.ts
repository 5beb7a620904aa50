import { KeyCommands } from '@core/Platform/KeyCommands'
import type { KeyCommand } from '@core/Platform/KeyCommands/types'
import type { KeyCombination } from './shortcutsData'

const checkIsModifier = (key: string): key is keyof typeof KeyCommands.modifiers =>
  Object.hasOwn(KeyCommands.modifiers, key)

const getInput = (key: string) =>
  Object.entries(KeyCommands.inputs).find(([name]) => name === key)?.[1] ?? key.toLowerCase()

/** The first combination in the device's form. Undefined if it has more than one key besides modifiers. */
export function transformKeysToNative([keys = []]: readonly KeyCombination[]): KeyCommand | undefined {
  const [key, ...others] = keys.filter(name => !checkIsModifier(name))
  const input = key && getInput(key)
  if (!input || others.length > 0) return undefined

  const modifierFlags = keys
    .filter(checkIsModifier)
    .reduce((flags, name) => flags | KeyCommands.modifiers[name], 0)
  return { input, modifierFlags }
}
