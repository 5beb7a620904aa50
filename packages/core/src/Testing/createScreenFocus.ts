import { act } from '@testing-library/react-native'

/** The navigation of a screen that other screens can cover, for `NavigationContext`. */
export function createScreenFocus() {
  const listeners = new Set<() => void>()
  let isFocused = true
  const navigation = {
    isFocused: () => isFocused,
    addListener(_name: string, listener: () => void) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  }
  return {
    navigation: navigation as never,
    setFocused: (value: boolean) =>
      act(async () => {
        isFocused = value
        for (const listener of listeners) listener()
      }),
  }
}
