import { openURL } from '@core/Services/Links/openURL'

const SAFE_SCHEMES = /^(?:https?|mailto|tel):/i

/** Opens a link of a card outside its page. Only these schemes: others could start anything on the device. */
export function openLink(address: string) {
  const url = address.startsWith('www.') ? `https://${address}` : address
  if (SAFE_SCHEMES.test(url)) openURL(url)
}
