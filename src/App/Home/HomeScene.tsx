import { useIsUserAuthorized } from '@core/Store/Auth/hooks/useIsUserAuthorized'
import { useIsFocused } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import type { HomeNavigatorParams } from '../Navigation/HomeNavigatorParams'
import { useHomeNavigation } from '../Navigation/useHomeNavigation'

type Route = keyof HomeNavigatorParams

/** The ways in, and what can be read from there. */
const OPEN_TO_ALL: readonly Route[] = ['GetStarted', 'LogIn', 'SignUpEmail', 'ResetPassword', 'WebView']

type Props = {
  name: Route
  /** The address that the screen was opened with. */
  path: string | undefined
  children: ReactNode
}

/**
 * A browser's back button, or a link, may lead behind a sign-out. There is nothing to see but the way in, which leads
 * on to the link.
 */
export function HomeScene({ name, path, children }: Props) {
  const isLocked = !useIsUserAuthorized() && !OPEN_TO_ALL.includes(name)
  const isFocused = useIsFocused()
  const { resetToGetStarted } = useHomeNavigation()

  useEffect(() => {
    if (!isLocked || !isFocused) return
    // At the start the navigator writes its first state after this effect, and would undo the change.
    const timer = setTimeout(() => resetToGetStarted(path))
    return () => clearTimeout(timer)
  }, [isLocked, isFocused, path, resetToGetStarted])
  return isLocked ? null : children
}
