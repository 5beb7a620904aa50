import { type ReactNode, useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { FrameOptions } from './galleryAddress'
import { GALLERY_PAGES } from './pages'
import type { GalleryPage } from './types'

function State({ render }: { render: () => ReactNode }) {
  return render()
}

/** One page of the gallery, alone in its window. */
export function GalleryFrame({ options }: { options: FrameOptions }) {
  const [page, setPage] = useState<GalleryPage | null>(null)

  useEffect(() => {
    GALLERY_PAGES[options.page]?.().then(module => setPage(module.page))
  }, [options.page])

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {page?.states.map(state => (
        <View key={state.name} style={styles.state}>
          <Text style={styles.name}>{state.name}</Text>
          <State render={state.render} />
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 16, gap: 24 },
  state: { gap: 8 },
  name: { fontSize: 12, color: 'gray' },
})
