import type { Haptics as Contract } from './types'

export const Haptics = { isAvailable: false, play: () => {} } satisfies Contract
