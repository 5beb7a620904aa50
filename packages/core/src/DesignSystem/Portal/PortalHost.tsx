import { Suspense, useSyncExternalStore } from 'react'
import { getEntries, subscribe } from './portals'

export const ROOT_PORTAL_HOST = 'root'

/** The place where portals render. The one without a name is above the whole app. */
export function PortalHost({ name = ROOT_PORTAL_HOST }: { name?: string }) {
  const getSnapshot = () => getEntries(name)
  const entries = useSyncExternalStore(subscribe, getSnapshot, getSnapshot)
  // Without `Suspense` here, lazy code in a portal would suspend the portal's own screen. That unmounts the portal,
  // which shows the screen again, in an endless loop.
  return entries.map(({ key, node }) => <Suspense key={key}>{node}</Suspense>)
}
