export type InstallAttribution = {
  /** Does nothing in builds without the service's key. */
  start: () => Promise<void>
  /**
   * Calls back with the path of an opened advertisement, even if it arrived earlier. Returns the function that stops
   * it.
   */
  listen: (open: (path: string) => void) => () => void
}
