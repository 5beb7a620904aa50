import type { RefObject } from 'react'
import type { View } from 'react-native'
import { create } from 'zustand'

type PreludeState = {
  isShown: boolean
  /** The user pressed the button before the app had loaded. */
  isStartPressed: boolean
}

/**
 * The first screen for new users, shown while the app starts behind it. The app's own start screen then replaces it.
 */
export const usePrelude = create<PreludeState>(() => ({ isShown: false, isStartPressed: false }))

export const preludeView: RefObject<View | null> = { current: null }

export const endPrelude = () => usePrelude.setState({ isShown: false })
