export type InstallAttribution = {
  /** Does nothing in builds without the service's key. */
  start: () => Promise<void>
  /** Hands over the path behind an advertisement, also one that arrived before somebody listened. Returns how to end it. */
  listen: (open: (path: string) => void) => () => void
}
