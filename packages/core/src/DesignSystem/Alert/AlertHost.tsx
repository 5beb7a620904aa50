import { useContactSupportComposerBase } from '@core/Services/ContactSupport/useContactSupportComposerBase'
import isEqual from 'fast-deep-equal'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Portal } from '../Portal/Portal'
import { connectAlertHost, emitAlertEvent } from './Alert'
import { AlertComponent } from './AlertComponent'
import { MAINTENANCE_ALERT } from './constants'
import { createAlertMethods } from './createAlertMethods'
import type { AlertState } from './types'

type Props = {
  /** Lets developers close alerts that other users cannot close. */
  hasFullDebugAccess?: boolean
}

/** Shows the alerts of `Alert`. Mounted once, inside the navigation container. */
export function AlertHost({ hasFullDebugAccess = false }: Props) {
  const [maintenance, setMaintenance] = useState<AlertState>()
  const [latestAlert, setAlert] = useState<AlertState>()
  const alert = maintenance ?? latestAlert
  const { openContactSupportBase } = useContactSupportComposerBase()

  const latest = useRef({ openContactSupportBase, hasFullDebugAccess })
  useLayoutEffect(() => {
    latest.current = { openContactSupportBase, hasFullDebugAccess }
  })

  useEffect(
    () =>
      connectAlertHost({
        ...createAlertMethods({
          present(state) {
            const next = { shouldCloseOnBackdropPress: true, ...state }
            if (state.id === MAINTENANCE_ALERT) setMaintenance(next)
            // The service repeats its message for as long as it is valid.
            else setAlert(current => (state.id && isEqual(current, next) ? current : next))
          },
          openContactSupport: () => latest.current.openContactSupportBase(),
          hasFullDebugAccess: () => latest.current.hasFullDebugAccess,
        }),
        closeActiveAlert(id) {
          if (id === MAINTENANCE_ALERT) setMaintenance(undefined)
          else setAlert(current => (id === undefined || id === current?.id ? undefined : current))
        },
      }),
    [],
  )

  useEffect(() => emitAlertEvent(alert ? 'onShow' : 'onClose'), [alert])

  // A handler of this alert may already have opened the next one.
  const clear = () => {
    const withoutThis = (current?: AlertState) => (current === alert ? undefined : current)
    setMaintenance(withoutThis)
    setAlert(withoutThis)
  }

  return (
    <Portal id="alert_portal">
      <AlertComponent state={alert} onClose={clear} />
    </Portal>
  )
}
