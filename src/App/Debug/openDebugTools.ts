import { Seconds } from '@core/Config/Seconds'
import type { RootNavigation } from '../Navigation/RootNavigatorParams'
import { withDebugAccess } from './debugAccess'
import { showDebugOverlay } from './debugOverlayState'

export type DebugWay = {
  /** The menu, unless it is said to be the panel that floats above every screen. */
  to?: 'menu' | 'overlay'
  /** Closes the sheet in which the way begins. */
  onLeave?: () => void
}

export const openDebugTools = (navigation: RootNavigation, { to = 'menu', onLeave }: DebugWay) =>
  withDebugAccess(() => {
    if (to === 'overlay') return showDebugOverlay()
    onLeave?.()
    setTimeout(() => navigation.navigate('Debug'), onLeave ? Seconds.Half : 0)
  })
