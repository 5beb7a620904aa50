/** Commands of the WebDriver standard, by the names that it gives them. */
export type Command =
  'Navigate' | 'SetWindowRect' | 'ExecuteScript' | 'ElementClick' | 'PerformActions' | 'TakeScreenshot'

/** A browser that the test library can't drive as people have it, only in builds of its own. */
export type Engine = {
  send(command: Command, parameters?: Record<string, unknown>): Promise<unknown>
  stop(): Promise<void>
}
