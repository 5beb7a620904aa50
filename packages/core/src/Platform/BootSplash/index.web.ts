import type { BootSplash as Contract } from './types'

/** The spinner of `public/index.html`. */
export const BootSplash = { hide: () => document.getElementById('boot')?.remove() } satisfies Contract
