import { HAS_DEVELOPER_TOOLS } from '@core/Config/BuildFlags'
import { lazy, Suspense } from 'react'
import { Text, View } from 'react-native'

const isGalleryAsked = HAS_DEVELOPER_TOOLS && /[?&]gallery\b/.test(globalThis.location?.search ?? '')
const Gallery = isGalleryAsked ? lazy(() => import('@core/Gallery/Gallery')) : null

export function App() {
  if (Gallery) {
    return (
      <Suspense>
        <Gallery />
      </Suspense>
    )
  }

  return (
    <View>
      <Text>Tavo</Text>
    </View>
  )
}
