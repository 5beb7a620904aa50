import { IS_WEB } from '@core/Platform/Flags'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { selectIsFetchingSession } from '@core/Store/Auth/AuthSelectors'
import { useIsUserAuthorized } from '@core/Store/Auth/hooks/useIsUserAuthorized'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { type ReactNode, useCallback, useEffect, useLayoutEffect, useMemo, useState } from 'react'
import { useColorScheme } from 'react-native'
import { THEME_COLORS, THEME_SHADOWS, ThemeContext } from './ThemeContext'
import { ThemeID } from './ThemeID'
import { ThemeStorage } from './ThemeStorage'

type Props = {
  children: ReactNode
  /** The theme of this subtree, whatever the device says or the user chose. */
  forceThemeID?: ThemeID
  /** While nobody is signed in, a forced theme does not apply and the web build is light. */
  requiresUserAuthorization?: boolean
  onOverrideChange?: (id: ThemeID | undefined) => void
}

export function ThemeProvider(props: Props) {
  const { children, forceThemeID, requiresUserAuthorization = true, onOverrideChange } = props
  const isAuthorized = useIsUserAuthorized()
  const isFetchingSession = useAppSelector(selectIsFetchingSession)
  const isDeviceDark = useColorScheme() === 'dark'
  const [userOverride, setUserOverride] = useState<ThemeID>()

  // Before the first paint, so that a stored theme never follows a flash of another one.
  useLayoutEffect(() => setUserOverride(ThemeStorage.get()), [])

  const setOverride = useCallback((id?: ThemeID) => {
    if (id) ThemeStorage.set(id)
    else ThemeStorage.remove()
    setUserOverride(id)
  }, [])

  const followedID = userOverride ?? (isDeviceDark ? ThemeID.dark : ThemeID.light)
  let id = forceThemeID ?? followedID
  if (requiresUserAuthorization && !isAuthorized) {
    // Most who come are still signed in: by night, no light screen may flash up while that is looked up.
    id = IS_WEB && !isFetchingSession ? ThemeID.light : followedID
  }

  useEffect(() => {
    onOverrideChange?.(userOverride)
  }, [onOverrideChange, userOverride])
  useEffect(() => {
    AppAnalytics.getInstance().setUserProperty('theme_id', id)
  }, [id])

  const overrideID = forceThemeID ?? userOverride
  const theme = useMemo(
    () => ({ id, overrideID, colors: THEME_COLORS[id], shadows: THEME_SHADOWS[id], setOverride }),
    [id, overrideID, setOverride],
  )
  return <ThemeContext value={theme}>{children}</ThemeContext>
}
