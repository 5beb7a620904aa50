import Cookies from 'js-cookie'
import type { CookieStore } from './types'

/** The longest lifetime that browsers allow, in seconds. */
const LONGEST_LIFE = 400 * 24 * 60 * 60

export const cookieStore: CookieStore | null = {
  get: (key, context) => (context ? context.cookies[key] : Cookies.get(key)),
  set: (key, value) => {
    Cookies.set(key, value, {
      'max-age': String(LONGEST_LIFE),
      sameSite: 'lax',
      secure: window.location.protocol === 'https:',
    })
  },
  remove: key => Cookies.remove(key),
}
