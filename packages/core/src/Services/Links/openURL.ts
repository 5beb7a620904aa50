import { links } from '@core/Platform/Links'
import { LogError } from '@core/Services/CrashReporting/Log'

async function open(url: string) {
  if (await links.canOpen(url)) await links.open(url)
  else await links.openInApp(url)
}

/** Opens an address with the system, else inside the app. The user sees nothing of a failure. */
export function openURL(url: string) {
  open(url).catch(error => LogError(error, { fingerprint: ['openURL'], extra: { url } }))
}
