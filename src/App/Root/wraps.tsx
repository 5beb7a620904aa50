import { ActionSheetProvider } from '@core/DesignSystem/ActionSheet/ActionSheetProvider'
import { ThemeProvider } from '@core/DesignSystem/Themes/ThemeProvider'
import { GestureRoot } from '@core/Platform/GestureRoot'
import { PERSISTOR, STORE } from '@core/Store/STORE'
import type { ComponentType } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { PersistGate } from 'redux-persist/integration/react'
import { applyUserInterfaceStyle } from './applyUserInterfaceStyle'

/** Provides the store. Renders nothing until the persisted data is restored. */
export function reduxWrap(Component: ComponentType): ComponentType {
  return function ReduxWrap() {
    return (
      <Provider store={STORE}>
        <PersistGate persistor={PERSISTOR}>
          <Component />
        </PersistGate>
      </Provider>
    )
  }
}

export function providersWrap(Component: ComponentType): ComponentType {
  return function ProvidersWrap() {
    return (
      <ThemeProvider onOverrideChange={applyUserInterfaceStyle}>
        <ActionSheetProvider>
          <SafeAreaProvider>
            <Component />
          </SafeAreaProvider>
        </ActionSheetProvider>
      </ThemeProvider>
    )
  }
}

export function gestureHandlerWrap(Component: ComponentType): ComponentType {
  return function GestureHandlerWrap() {
    return (
      <GestureRoot>
        <Component />
      </GestureRoot>
    )
  }
}
