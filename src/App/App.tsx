import { HAS_DEVELOPER_TOOLS } from '@core/Config/BuildFlags'
import { type ComponentType, lazy, Suspense } from 'react'
import MainApp from './Root/MainApp'

const isGalleryAsked = HAS_DEVELOPER_TOOLS && /[?&]gallery\b/.test(globalThis.location?.search ?? '')
const Root: ComponentType = isGalleryAsked ? lazy(() => import('@core/Gallery/Gallery')) : MainApp

export function App() {
  return (
    <Suspense>
      <Root />
    </Suspense>
  )
}
