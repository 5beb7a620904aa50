import { Prelude } from '@app/Screens/Onboarding/Prelude/Prelude'
import { usePrelude } from '@app/Screens/Onboarding/Prelude/usePrelude'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { IS_WEB } from '@core/Platform/Flags'
import { SInfoStorage } from '@core/Storage/SInfoStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { type ComponentType, lazy, Suspense, startTransition, useState } from 'react'

// The condition is written out, so that the bundler removes the gallery from released builds.
const Gallery =
  __DEV__ || process.env.EXPO_PUBLIC_DEVELOPER_TOOLS === '1'
    ? lazy(() => import('@core/Gallery/Gallery'))
    : undefined
const isGalleryAsked = /[?&]gallery\b/.test(globalThis.location?.search ?? '')

/** This code is loaded with the current file, but takes several times as long to run as the first screen. */
const loadMainApp = (): ComponentType => require('./Root/MainApp').default

/** Milliseconds in which the first screen can react to a press or start its animation without delay. */
const HEAD_START = 100

/** In browsers new users see their first screen while the rest of the app starts behind it. */
function StartingApp() {
  const [MainApp, setMainApp] = useState(() => (IS_WEB ? undefined : loadMainApp()))
  const isPreludeShown = usePrelude(state => state.isShown)

  useMount(() => {
    if (!IS_WEB) return
    SInfoStorage.getItem(SyncStorageKey.onboardingComplete).then(isComplete => {
      // Loads the code of the next screen during the start, without running it yet.
      if (isComplete) {
        __prefetchImport('./Home/HomeNavigator')
        __prefetchImport('@app/Screens/Decks/DecksNavigator')
        setMainApp(loadMainApp)
      } else {
        __prefetchImport('@app/Screens/Onboarding/OnboardingV4Navigator')
        usePrelude.setState({ isShown: true })
      }
    })
  })
  const startBehindPrelude = () => {
    setTimeout(() => startTransition(() => setMainApp(loadMainApp)), HEAD_START)
  }

  return (
    <>
      {MainApp && <MainApp />}
      {isPreludeShown && <Prelude onShown={startBehindPrelude} />}
    </>
  )
}

export function App() {
  return <Suspense>{isGalleryAsked && Gallery ? <Gallery /> : <StartingApp />}</Suspense>
}
