import type { ReloadApp } from './types'

/** Back to the entry page: the present address may be the one that failed, or another user's. */
export const reloadApp: ReloadApp = async () => {
  window.location.replace('/')
}
