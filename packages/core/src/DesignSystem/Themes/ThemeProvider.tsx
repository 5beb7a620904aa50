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
  /** The theme of the children, regardless of the device and the user's choice. */
  forceThemeID?: ThemeID
  /** Before the sign-in a forced theme is ignored and the web app is light. */
  requiresUserAuthorization?: boolean
  onOverrideChange?: (id: ThemeID | undefined) => void
}

export function ThemeProvider(props: Props) {
  const { children, forceThemeID, requiresUserAuthorization = true, onOverrideChange } = props
  const isAuthorized = useIsUserAuthorized()
  const isFetchingSession = useAppSelector(selectIsFetchingSession)
  const isDeviceDark = useColorScheme() === 'dark'
  const [userOverride, setUserOverride] = useState<ThemeID>()

  // Before the first paint, so that no other theme flashes up before the saved one.
  useLayoutEffect(() => setUserOverride(ThemeStorage.get()), [])

  const setOverride = useCallback((id?: ThemeID) => {
    if (id) ThemeStorage.set(id)
    else ThemeStorage.remove()
    setUserOverride(id)
  }, [])

  const followedID = userOverride ?? (isDeviceDark ? ThemeID.dark : ThemeID.light)
  let id = forceThemeID ?? followedID
  if (requiresUserAuthorization && !isAuthorized) {
    // Most visitors are still signed in, so the web app stays dark at night while the session loads.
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
