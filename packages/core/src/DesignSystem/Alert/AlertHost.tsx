import { Typing } from '@core/Platform/Typing'
import { useContactSupportComposerBase } from '@core/Services/ContactSupport/useContactSupportComposerBase'
import isEqual from 'fast-deep-equal'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Portal } from '../Portal/Portal'
import { connectAlertHost, emitAlertEvent } from './Alert'
import { AlertComponent } from './AlertComponent'
import { LASTING_ALERTS } from './constants'
import { createAlertMethods } from './createAlertMethods'
import type { AlertState } from './types'

/**
 * The open alerts by place. Each lasting alert has its own place. All others share one, where a new alert replaces the
 * one before.
 */
type Alerts = Record<string, AlertState | undefined>
const LATEST = 'latest'
const PLACES = [...LASTING_ALERTS, LATEST]
const getPlace = (id = LATEST) => (LASTING_ALERTS.includes(id) ? id : LATEST)

type Props = {
  /** Lets developers close alerts that other users cannot close. */
  hasFullDebugAccess?: boolean
}

/** Shows the alerts of `Alert`. Mounted once, inside the navigation container. */
export function AlertHost({ hasFullDebugAccess = false }: Props) {
  const [alerts, setAlerts] = useState<Alerts>({})
  const alert = PLACES.map(place => alerts[place]).find(Boolean)
  const { openContactSupportBase } = useContactSupportComposerBase()

  const latest = useRef({ openContactSupportBase, hasFullDebugAccess })
  useLayoutEffect(() => {
    latest.current = { openContactSupportBase, hasFullDebugAccess }
  })

  useEffect(() => {
    // Alerts wait for a pause in typing: otherwise the next keys would press their buttons.
    const changeAlerts = (change: (current: Alerts) => Alerts) => Typing.whenPaused(() => setAlerts(change))
    return connectAlertHost({
      ...createAlertMethods({
        present(state) {
          const next = { shouldCloseOnBackdropPress: true, ...state }
          const place = getPlace(state.id)
          // Ignores an alert that is already open: the service repeats its message for as long as it is valid.
          changeAlerts(current =>
            state.id && isEqual(current[place], next) ? current : { ...current, [place]: next },
          )
        },
        openContactSupport: () => latest.current.openContactSupportBase(),
        hasFullDebugAccess: () => latest.current.hasFullDebugAccess,
      }),
      closeActiveAlert(id) {
        const place = getPlace(id)
        changeAlerts(current =>
          id === undefined || id === current[place]?.id ? { ...current, [place]: undefined } : current,
        )
      },
    })
  }, [])

  useEffect(() => emitAlertEvent(alert ? 'onShow' : 'onClose'), [alert])

  // A handler of this alert may already have opened the next one.
  const clear = () => {
    const place = getPlace(alert?.id)
    setAlerts(current => (current[place] === alert ? { ...current, [place]: undefined } : current))
  }

  return (
    <Portal id="alert_portal">
      <AlertComponent state={alert} onClose={clear} />
    </Portal>
  )
}
