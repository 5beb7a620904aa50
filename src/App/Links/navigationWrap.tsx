import { ToastHost } from '@core/Components/Common/Toast/ToastHost'
import { Config } from '@core/Config/Config'
import { AlertHost } from '@core/DesignSystem/Alert/AlertHost'
import { ModalPortalHost } from '@core/DesignSystem/Modal/ModalPortalHost'
import { PortalHost } from '@core/DesignSystem/Portal/PortalHost'
import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { DefaultTheme, NavigationContainer } from '@react-navigation/native'
import { type ComponentType, useMemo } from 'react'
import { linking } from './linking'

/** The one navigation container, with the hosts that stand above every screen. */
export function navigationWrap(Component: ComponentType): ComponentType {
  return function NavigationWrap() {
    const { id, colors } = useTheme()
    const background = colors.system.surface
    const theme = useMemo(
      () => ({ ...DefaultTheme, dark: id === ThemeID.dark, colors: { ...DefaultTheme.colors, background } }),
      [id, background],
    )
    return (
      <NavigationContainer linking={linking} theme={theme} documentTitle={{ formatter: () => 'Tavo' }}>
        <ModalPortalHost />
        <AlertHost hasFullDebugAccess={Config.isDebug} />
        <ToastHost />
        <Component />
        <PortalHost />
      </NavigationContainer>
    )
  }
}
