import type { CookieStore } from './types'

/** Null where there are no cookies. */
export const cookieStore: CookieStore | null = null
