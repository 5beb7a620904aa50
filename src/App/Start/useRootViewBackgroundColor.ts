import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { rootView } from '@core/Platform/RootView'
import { useEffect } from 'react'

/** Shows behind the app where the device turns, and where a page is pulled beyond its end. */
export function useRootViewBackgroundColor() {
  const { colors } = useTheme()
  const color = colors.system.background
  useEffect(() => rootView.setBackgroundColor(color), [color])
}
