/** What a request action answers with: its data, or why there is none. */
export type Result<Data> = { data: Data; error?: undefined } | { data?: undefined; error: Error }
export type OnResult<Data> = (result: Result<Data>) => void

/** For an action that brings nothing back: called without an error when it is done. */
export type OnError = (error?: Error) => void
