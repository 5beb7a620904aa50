/** The result of a request action: its data or an error. */
export type Result<Data> = { data: Data; error?: undefined } | { data?: undefined; error: Error }
export type OnResult<Data> = (result: Result<Data>) => void

/** For actions without a result: called without an error on success. */
export type OnError = (error?: Error) => void
