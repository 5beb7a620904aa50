import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { ignoreDoubleClick } from '@core/DesignSystem/Layers/ignoreDoubleClick'
import { useIsUserAuthorized } from '@core/Store/Auth/hooks/useIsUserAuthorized'
import { useIsUserGuest } from '@core/Store/Auth/hooks/useIsUserGuest'
import { useIsFocused } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import type { HomeNavigatorParams } from '../Navigation/HomeNavigatorParams'
import { useHomeNavigation } from '../Navigation/useHomeNavigation'

type Route = keyof HomeNavigatorParams

const WAYS_IN: readonly Route[] = ['GetStarted', 'LogIn', 'SignUpEmail']

/** The ways in, and what can be read from there. */
const OPEN_TO_ALL: readonly Route[] = [...WAYS_IN, 'ResetPassword', 'WebView']

/** Whoever signs out there finds the way back by a sign-in. Guests have none, and would lose their cards. */
const NEEDS_ACCOUNT: readonly Route[] = ['AccountSettings']

type Props = {
  name: Route
  /** The address that the screen was opened with. */
  path: string | undefined
  /** The way in that a sign-out leads to: it comes to the front a moment before the user is gone. */
  isAfterSignOut: boolean
  children: ReactNode
}

/**
 * A browser's back button, or a link, may lead behind a sign-out. There is nothing to see but the way in, which leads
 * on to the link. Behind a sign-in, it leads back to the decks: who has an account needs no way in. Guests who type the
 * address of an account's screen come to the settings, which offer them one.
 */
export function HomeScene({ name, path, isAfterSignOut, children }: Props) {
  const isAuthorized = useIsUserAuthorized()
  const isGuest = useIsUserGuest()
  const hasAccount = isAuthorized && !isGuest
  const isLocked = !isAuthorized && !OPEN_TO_ALL.includes(name)
  const isClosedToGuest = isGuest && NEEDS_ACCOUNT.includes(name)
  const isFocused = useIsFocused()
  const { resetToGetStarted, resetToRoot } = useHomeNavigation()

  useEffect(() => {
    if (!isFocused || !(isLocked || isClosedToGuest)) return
    // At the start the navigator writes its first state after this effect, and would undo the change.
    const timer = setTimeout(() => (isLocked ? resetToGetStarted(path) : resetToRoot('/settings')))
    return () => clearTimeout(timer)
  }, [isLocked, isClosedToGuest, isFocused, path, resetToGetStarted, resetToRoot])

  // In browsers a screen is there at once, under the second click that was meant for the one before.
  useEffect(() => {
    if (isFocused) ignoreDoubleClick()
  }, [isFocused])

  const leaveWayIn = useLatestCallback(() => {
    if (hasAccount && !isAfterSignOut && WAYS_IN.includes(name)) resetToRoot()
  })
  // Only when it comes to the front: whoever signs in on this screen is led on by the screen itself.
  useEffect(() => {
    if (!isFocused) return
    const timer = setTimeout(leaveWayIn)
    return () => clearTimeout(timer)
  }, [isFocused, leaveWayIn])
  return isLocked || isClosedToGuest ? null : children
}
