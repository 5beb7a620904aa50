/** With more names, the warning about other people's access would be out of sight. */
const MAX_NESTED_NAMES = 5

/** The names of a deck and its nested decks, which are deleted together. Needed because a swiped row hides its name. */
export function joinDeckNames(name: string, nestedNames: readonly string[]): string {
  if (!nestedNames.length) return name
  const shown =
    nestedNames.length > MAX_NESTED_NAMES ? [...nestedNames.slice(0, MAX_NESTED_NAMES), '…'] : nestedNames
  return `${name} (${shown.join(', ')})`
}
