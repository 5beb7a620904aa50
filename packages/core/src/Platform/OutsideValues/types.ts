/** Values that the app's owner changes at an external service. */
export type OutsideValues = {
  fetch: () => Promise<Record<string, string>>
  subscribe: (onUpdate: () => void) => () => void
}
