import { useContext } from 'react'
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context'

const NO_INSETS: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 }

/** The device's own insets; none outside a safe-area provider, so that a component can stand alone. */
export function useSafeAreaInsets(): EdgeInsets {
  return useContext(SafeAreaInsetsContext) ?? NO_INSETS
}
