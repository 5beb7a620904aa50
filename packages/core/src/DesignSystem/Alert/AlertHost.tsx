import { useContactSupportComposerBase } from '@core/Services/ContactSupport/useContactSupportComposerBase'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Portal } from '../Portal/Portal'
import { connectAlertHost, emitAlertEvent } from './Alert'
import { AlertComponent } from './AlertComponent'
import { createAlertMethods } from './createAlertMethods'
import type { AlertState } from './types'

type Props = {
  /** Lets the user close what must stay open for everybody else. */
  hasFullDebugAccess?: boolean
}

/** Shows what is asked of `Alert`. It stands once, inside the navigation container. */
export function AlertHost({ hasFullDebugAccess = false }: Props) {
  const [alert, setAlert] = useState<AlertState>()
  const { openContactSupportBase } = useContactSupportComposerBase()

  const latest = useRef({ openContactSupportBase, hasFullDebugAccess })
  useLayoutEffect(() => {
    latest.current = { openContactSupportBase, hasFullDebugAccess }
  })

  useEffect(
    () =>
      connectAlertHost({
        ...createAlertMethods({
          present: state => setAlert({ shouldCloseOnBackdropPress: true, ...state }),
          openContactSupport: () => latest.current.openContactSupportBase(),
          hasFullDebugAccess: () => latest.current.hasFullDebugAccess,
        }),
        closeActiveAlert: id =>
          setAlert(current => (id === undefined || id === current?.id ? undefined : current)),
      }),
    [],
  )

  useEffect(() => emitAlertEvent(alert ? 'onShow' : 'onClose'), [alert])

  // A handler may have opened the next alert by the time that this one has gone.
  const clear = () => setAlert(current => (current === alert ? undefined : current))

  return (
    <Portal id="alert_portal">
      <AlertComponent state={alert} onClose={clear} />
    </Portal>
  )
}
