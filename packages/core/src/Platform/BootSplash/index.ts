import * as SplashScreen from 'expo-splash-screen'
import type { BootSplash as Contract } from './types'

SplashScreen.preventAutoHideAsync().catch(() => {})
SplashScreen.setOptions({ fade: true })

export const BootSplash = { hide: () => SplashScreen.hide() } satisfies Contract
