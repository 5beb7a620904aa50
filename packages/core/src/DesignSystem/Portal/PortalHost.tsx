import { Suspense, useSyncExternalStore } from 'react'
import { getEntries, subscribe } from './portals'

export const ROOT_PORTAL_HOST = 'root'

/** The place where portals are drawn. The one without a name lies above the whole app. */
export function PortalHost({ name = ROOT_PORTAL_HOST }: { name?: string }) {
  const getSnapshot = () => getEntries(name)
  const entries = useSyncExternalStore(subscribe, getSnapshot, getSnapshot)
  // What waits for its code within a portal would otherwise hide the screen that the portal stands in. That takes the
  // portal away, which shows the screen and the portal again, without end.
  return entries.map(({ key, node }) => <Suspense key={key}>{node}</Suspense>)
}
