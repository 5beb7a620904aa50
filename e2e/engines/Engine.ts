/** Commands of the WebDriver standard, by their names in it. */
export type Command =
  | 'Navigate'
  | 'Back'
  | 'SetWindowRect'
  | 'ExecuteScript'
  | 'ElementClick'
  | 'PerformActions'
  | 'TakeScreenshot'

/** A browser that users have, but of which the test library can only drive builds of its own. */
export type Engine = {
  send(command: Command, parameters?: Record<string, unknown>): Promise<unknown>
  stop(): Promise<void>
}
