import type { RefObject } from 'react'
import type { View } from 'react-native'
import { create } from 'zustand'

type PreludeState = {
  isShown: boolean
  /** Somebody was faster than the app, which goes on to the next screen as soon as it can. */
  isStartPressed: boolean
}

/** The first screen of a newcomer while the app starts behind it. The app's own then takes its place. */
export const usePrelude = create<PreludeState>(() => ({ isShown: false, isStartPressed: false }))

export const preludeView: RefObject<View | null> = { current: null }

export const endPrelude = () => usePrelude.setState({ isShown: false })
