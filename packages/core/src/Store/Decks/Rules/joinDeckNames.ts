/** More would push out of sight what the question says of the people who lose the deck. */
const MAX_NESTED_NAMES = 5

/** A deck and those in it, which are deleted with it: a swiped row no longer shows its name. */
export function joinDeckNames(name: string, nestedNames: readonly string[]): string {
  if (!nestedNames.length) return name
  const shown =
    nestedNames.length > MAX_NESTED_NAMES ? [...nestedNames.slice(0, MAX_NESTED_NAMES), '…'] : nestedNames
  return `${name} (${shown.join(', ')})`
}
