/** Values that the owner changes at an outside service. Undefined in builds without its keys. */
export type OutsideValues =
  | { fetch: () => Promise<Record<string, string>>; subscribe: (onUpdate: () => void) => () => void }
  | undefined
