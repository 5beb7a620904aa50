import { useContext } from 'react'
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context'

const NO_INSETS: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 }

/** The device's insets, or none outside a safe-area provider, so that components also work alone. */
export function useSafeAreaInsets(): EdgeInsets {
  return useContext(SafeAreaInsetsContext) ?? NO_INSETS
}
