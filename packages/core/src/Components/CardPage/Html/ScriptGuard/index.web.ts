import { createScriptPolicy } from '../../Page/createScriptPolicy'
import type { GuardScripts } from './types'

/** Matches a script element, an event handler or an address that runs a script. */
const SCRIPT = /<script\b|\son[a-z]+\s*=|javascript:/i

export const guardScripts: GuardScripts = async html => {
  if (!SCRIPT.test(html)) return createScriptPolicy() + html
  const { limitScripts } = await import('../limitScripts')
  return limitScripts(html)
}
