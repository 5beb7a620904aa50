import { Prelude } from '@app/Screens/Onboarding/Prelude/Prelude'
import { usePrelude } from '@app/Screens/Onboarding/Prelude/usePrelude'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { IS_WEB } from '@core/Platform/Flags'
import { SInfoStorage } from '@core/Storage/SInfoStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { type ComponentType, lazy, Suspense, startTransition, useState } from 'react'

// Written out, so that the bundler sees it and leaves the gallery out of what people get.
const Gallery =
  __DEV__ || process.env.EXPO_PUBLIC_DEVELOPER_TOOLS === '1'
    ? lazy(() => import('@core/Gallery/Gallery'))
    : undefined
const isGalleryAsked = /[?&]gallery\b/.test(globalThis.location?.search ?? '')

/** Its code comes along with this, but takes several times as long to run as that of the prelude. */
const loadMainApp = (): ComponentType => require('./Root/MainApp').default

/** Milliseconds in which the prelude gets its first press or begins to move, undisturbed. */
const HEAD_START = 100

/** Newcomers in a browser see their first screen while the rest starts behind it. */
function StartingApp() {
  const [MainApp, setMainApp] = useState(() => (IS_WEB ? undefined : loadMainApp()))
  const isPreludeShown = usePrelude(state => state.isShown)

  useMount(() => {
    if (!IS_WEB) return
    SInfoStorage.getItem(SyncStorageKey.onboardingComplete).then(isComplete => {
      // The code of what comes next is on its way while this starts. It does not run yet.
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
