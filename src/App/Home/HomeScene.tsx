import { useIsUserAuthorized } from '@core/Store/Auth/hooks/useIsUserAuthorized'
import { useIsFocused } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import type { HomeNavigatorParams } from '../Navigation/HomeNavigatorParams'
import { useHomeNavigation } from '../Navigation/useHomeNavigation'

type Route = keyof HomeNavigatorParams

/** The ways in, and what can be read from there. */
const OPEN_TO_ALL: readonly Route[] = ['GetStarted', 'LogIn', 'SignUpEmail', 'ResetPassword', 'WebView']

type Props = { name: Route; children: ReactNode }

/** A browser's back button, or a link, may lead behind a sign-out. There is nothing to see but the way in. */
export function HomeScene({ name, children }: Props) {
  const isLocked = !useIsUserAuthorized() && !OPEN_TO_ALL.includes(name)
  const isFocused = useIsFocused()
  const { resetToGetStarted } = useHomeNavigation()

  useEffect(() => {
    if (isLocked && isFocused) resetToGetStarted()
  }, [isLocked, isFocused, resetToGetStarted])
  return isLocked ? null : children
}
