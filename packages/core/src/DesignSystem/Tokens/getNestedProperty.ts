import type { ColorToken, ThemeColors } from './ThemeColors/ThemeColors'

/** Reads a property by its dotted path. Undefined if there is none. */
export function getNestedProperty(record: ThemeColors, path: ColorToken): string
export function getNestedProperty(record: object, path: string): unknown
export function getNestedProperty(record: object, path: string): unknown {
  let value: unknown = record
  for (const name of path.split('.')) {
    if (typeof value !== 'object' || value === null || !Object.hasOwn(value, name)) return undefined
    value = Object.entries(value).find(([key]) => key === name)?.[1]
  }
  return value
}
