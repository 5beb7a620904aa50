import type { CookieStore } from './types'

/** Null on phones, which have no cookies. */
export const cookieStore: CookieStore | null = null
