import { type ComponentType, lazy, Suspense } from 'react'
import MainApp from './Root/MainApp'

// Written out, so that the bundler sees it and leaves the gallery out of what people get.
const Gallery =
  __DEV__ || process.env.EXPO_PUBLIC_DEVELOPER_TOOLS === '1'
    ? lazy(() => import('@core/Gallery/Gallery'))
    : undefined
const isGalleryAsked = /[?&]gallery\b/.test(globalThis.location?.search ?? '')
const Root: ComponentType = isGalleryAsked && Gallery ? Gallery : MainApp

export function App() {
  return (
    <Suspense>
      <Root />
    </Suspense>
  )
}
