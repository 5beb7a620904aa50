import { PortalHost } from '../Portal/PortalHost'
import { MODAL_HOST } from './constants'
import { addListener, removeListener } from './modalEvents'

/**
 * Shows all modals. Mounted once, inside the navigation container, after the screens. Emits events when a modal opens
 * and when the last one has closed.
 */
export function ModalPortalHost() {
  return <PortalHost name={MODAL_HOST} />
}

ModalPortalHost.addListener = addListener
ModalPortalHost.removeListener = removeListener
