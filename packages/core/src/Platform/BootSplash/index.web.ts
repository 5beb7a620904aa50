import type { BootSplash as Contract } from './types'

export const BootSplash = { hide: () => {} } satisfies Contract
