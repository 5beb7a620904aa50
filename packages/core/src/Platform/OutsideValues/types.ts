/** Values that the owner changes at an external service. Undefined in builds without its keys. */
export type OutsideValues =
  | { fetch: () => Promise<Record<string, string>>; subscribe: (onUpdate: () => void) => () => void }
  | undefined
