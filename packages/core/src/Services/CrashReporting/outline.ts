const MAX_ENTRIES = 30

/**
 * The upper levels of a record, with only numbers and flags. Texts may contain what users wrote, such as passwords, and
 * never leave the device.
 */
export function outline(value: unknown, levels = 2): unknown {
  if (typeof value === 'number' || typeof value === 'boolean' || value === null) return value
  if (typeof value !== 'object' || levels === 0) return undefined
  if (Array.isArray(value)) return value.slice(0, MAX_ENTRIES).map(item => outline(item, levels - 1))
  const entries = Object.entries(value).slice(0, MAX_ENTRIES)
  return Object.fromEntries(entries.map(([name, member]) => [name, outline(member, levels - 1)]))
}
