import type { GuardScripts } from './types'

/** Web views run in a process of their own and restart when a card blocks them. */
export const guardScripts: GuardScripts = html => html
