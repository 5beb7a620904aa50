import Cookies from 'js-cookie'
import type { CookieStore } from './types'

/** The longest lifetime that browsers allow. */
const MAX_DAYS = 400

export const cookieStore: CookieStore | null = {
  get: (key, context) => (context ? context.cookies[key] : Cookies.get(key)),
  set: (key, value) => {
    Cookies.set(key, value, {
      expires: MAX_DAYS,
      sameSite: 'lax',
      secure: window.location.protocol === 'https:',
    })
  },
  remove: key => Cookies.remove(key),
}
