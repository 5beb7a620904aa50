/** Commands of the WebDriver standard, by their names in it. */
export type Command =
  | 'Navigate'
  | 'Back'
  | 'SetWindowRect'
  | 'ExecuteScript'
  | 'ElementClick'
  | 'PerformActions'
  | 'TakeScreenshot'

/** A browser as users have it. The test library could only drive its own builds of it. */
export type Engine = {
  send(command: Command, parameters?: Record<string, unknown>): Promise<unknown>
  stop(): Promise<void>
}
