import type { OutsideValues } from './types'

/** Undefined on phones: the apps do not contain the kit, and ask the app's own service instead. */
export const outsideValues: OutsideValues = undefined
