import type { ReloadApp, ReloadOutdatedPage } from './types'

/** Back to the entry page: the present address may be the one that failed, or another user's. */
export const reloadApp: ReloadApp = async () => {
  window.location.replace('/')
}

export const reloadOutdatedPage: ReloadOutdatedPage = async () => {
  const script = document.querySelector('script[src^="/_expo/"]')?.getAttribute('src')
  const answer = await fetch('/', { cache: 'no-cache', signal: AbortSignal.timeout(5000) })
  if (script && answer.ok && !(await answer.text()).includes(script)) window.location.reload()
}
