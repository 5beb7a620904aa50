import { Fragment, useSyncExternalStore } from 'react'
import { getEntries, subscribe } from './portals'

export const ROOT_PORTAL_HOST = 'root'

/** The place where portals are drawn. The one without a name lies above the whole app. */
export function PortalHost({ name = ROOT_PORTAL_HOST }: { name?: string }) {
  const getSnapshot = () => getEntries(name)
  const entries = useSyncExternalStore(subscribe, getSnapshot, getSnapshot)
  return entries.map(({ key, node }) => <Fragment key={key}>{node}</Fragment>)
}
