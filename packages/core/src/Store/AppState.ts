import type { ALL_REDUCERS } from './reducers'

type Reducers = typeof ALL_REDUCERS

export type AppState = { [Slice in keyof Reducers]: ReturnType<Reducers[Slice]> }
