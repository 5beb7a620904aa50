import type { Links } from './types'

/** Mail and phone addresses open no page, and would leave an empty tab. */
const OPENS_PAGE = /^https?:/i
const OPENABLE = /^(https?|mailto|tel|sms):/i

function open(url: string) {
  if (!OPENABLE.test(url)) throw new Error(`A browser cannot open "${url}"`)
  if (OPENS_PAGE.test(url)) window.open(url, '_blank', 'noopener')
  else window.location.assign(url)
}

export const links: Links = {
  canOpen: async url => OPENABLE.test(url),
  open: async url => open(url),
  openInApp: async url => open(url),
  openSettings: async () => undefined,
}
