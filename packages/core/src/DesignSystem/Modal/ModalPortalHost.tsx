import { PortalHost } from '../Portal/PortalHost'
import { MODAL_HOST } from './constants'
import { addListener, removeListener } from './modalEvents'

/**
 * Where modals are drawn: once, inside the navigation container, after the screens. It tells when a
 * modal is shown and when the last one has closed.
 */
export function ModalPortalHost() {
  return <PortalHost name={MODAL_HOST} />
}

ModalPortalHost.addListener = addListener
ModalPortalHost.removeListener = removeListener
