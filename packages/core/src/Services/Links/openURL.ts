import { links } from '@core/Platform/Links'
import { LogError } from '@core/Services/CrashReporting/Log'

/** Addresses also come from other people's cards. A `javascript:` one would run inside the signed-in page. */
const OPENABLE = /^(https?|mailto|tel):/i
const WEB_PAGE = /^https?:/i

async function open(url: string) {
  if (!OPENABLE.test(url)) throw new Error('Only web pages, mail addresses and phone numbers are opened')
  // Only pages can be shown in the app. Android hides who takes phone numbers, and calls them all the same.
  if (WEB_PAGE.test(url) && !(await links.canOpen(url))) await links.openInApp(url)
  else await links.open(url)
}

/** Opens an address with the system, else inside the app. The user sees nothing of a failure. */
export function openURL(url: string) {
  open(url).catch(error => LogError(error, { fingerprint: ['openURL'], extra: { url } }))
}
