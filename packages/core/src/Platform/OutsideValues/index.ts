import type { OutsideValues } from './types'

/** The service's kit for phones is not part of the apps: they ask the service that they talk to. */
export const outsideValues: OutsideValues = undefined
