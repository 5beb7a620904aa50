import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { GalleryFrame } from './GalleryFrame'
import {
  GALLERY_DEVICES,
  GALLERY_TEXT_SCALES,
  GALLERY_THEMES,
  getFrameAddress,
  parseGalleryAddress,
} from './galleryAddress'
import { GALLERY_PAGES } from './pages'
import { scaleText } from './scaleText'

const SIZES = {
  phone: { width: 390, height: 844 },
  tablet: { width: 820, height: 1180 },
  desktop: { width: '100%', height: '100%' },
} as const

const OPTIONS = parseGalleryAddress(window.location.search)
if (OPTIONS.page && OPTIONS.textScale !== 1) scaleText(OPTIONS.textScale)

function Choice<T extends string | number>(props: {
  options: readonly T[]
  value: T
  onChange: (value: T) => void
  isColumn?: boolean
}) {
  return (
    <View style={props.isColumn ? undefined : styles.row} role="radiogroup">
      {props.options.map(option => (
        <Text
          key={option}
          role="radio"
          tabIndex={0}
          aria-checked={option === props.value}
          style={[styles.option, option === props.value && styles.chosen]}
          onPress={() => props.onChange(option)}
        >
          {option}
        </Text>
      ))}
    </View>
  )
}

function GalleryList() {
  const names = Object.keys(GALLERY_PAGES).sort()
  const [page, setPage] = useState(names[0] ?? '')
  const [theme, setTheme] = useState<(typeof GALLERY_THEMES)[number]>('light')
  const [device, setDevice] = useState<(typeof GALLERY_DEVICES)[number]>('web')
  const [textScale, setTextScale] = useState<number>(1)
  const [size, setSize] = useState<keyof typeof SIZES>('phone')

  return (
    <View style={styles.gallery}>
      <ScrollView style={styles.list}>
        <Choice isColumn options={names} value={page} onChange={setPage} />
      </ScrollView>
      <View style={styles.stage}>
        <View style={styles.toolbar}>
          <Choice options={GALLERY_THEMES} value={theme} onChange={setTheme} />
          <Choice options={['phone', 'tablet', 'desktop'] as const} value={size} onChange={setSize} />
          <Choice options={GALLERY_DEVICES} value={device} onChange={setDevice} />
          <Choice options={GALLERY_TEXT_SCALES} value={textScale} onChange={setTextScale} />
        </View>
        <iframe
          title={page}
          src={getFrameAddress({ page, theme, device, textScale })}
          style={{ ...SIZES[size], border: '1px solid #d5d9e0', borderRadius: 12, maxHeight: '100%' }}
        />
      </View>
    </View>
  )
}

/**
 * Shows all components of the design system in their states. Each page is in its own frame, so that window size, device
 * and text size are real for its components.
 */
export default function Gallery() {
  return OPTIONS.page ? <GalleryFrame options={OPTIONS} /> : <GalleryList />
}

const styles = StyleSheet.create({
  gallery: { flex: 1, flexDirection: 'row', backgroundColor: '#f4f5f7' },
  list: { flexGrow: 0, width: 200, padding: 12, backgroundColor: 'white' },
  stage: { flex: 1, padding: 16, gap: 12, alignItems: 'center' },
  toolbar: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, alignSelf: 'stretch' },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  option: { paddingVertical: 6, paddingHorizontal: 10, borderRadius: 8, fontSize: 13, color: '#3b4252' },
  chosen: { backgroundColor: '#dfe9ff', color: '#1a4fd0' },
})
