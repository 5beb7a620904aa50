import { links } from '@core/Platform/Links'
import { LogError } from '@core/Services/CrashReporting/Log'

/** Addresses may come from other users' cards, and a `javascript:` one would run in the signed-in page. */
const OPENABLE = /^(https?|mailto|tel):/i
const WEB_PAGE = /^https?:/i

async function open(url: string) {
  if (!OPENABLE.test(url)) throw new Error('Only web pages, mail addresses and phone numbers are opened')
  // Only web pages can open inside the app. For phone numbers Android hides which apps are available, but still opens
  // them.
  if (WEB_PAGE.test(url) && !(await links.canOpen(url))) await links.openInApp(url)
  else await links.open(url)
}

/** Opens an address with the system, or else inside the app. Failures are not shown to the user. */
export function openURL(url: string) {
  open(url).catch(error => LogError(error, { fingerprint: ['openURL'], extra: { url } }))
}
