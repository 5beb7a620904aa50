import { KEY_HUMAN_READABLE_MAP } from '../KeyboardShortcuts/keyCaptions'
import type { ShortcutData } from '../KeyboardShortcuts/shortcutsData'

type DescriptionPart = { text: string } | { key: string }

const PLACEHOLDER = /\{\{\w+\}\}/

export const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

const getCaption = (key: string) => KEY_HUMAN_READABLE_MAP[key] ?? capitalize(key)

/** Describes the first combination of a shortcut, by its keys or by its own text with the keys inserted. */
export function describeKeys({
  keys,
  overrideDescription,
}: Pick<ShortcutData, 'keys' | 'overrideDescription'>): DescriptionPart[] {
  const combination = keys[0] ?? []
  if (overrideDescription === undefined) {
    return combination.flatMap((key, index) => [
      ...(index > 0 ? [{ text: ' + ' }] : []),
      { key: getCaption(key) },
    ])
  }
  return overrideDescription.split(PLACEHOLDER).flatMap((text, index) => {
    const key = index > 0 ? combination[index - 1] : undefined
    return [...(key ? [{ key: getCaption(key) }] : []), { text }]
  })
}
