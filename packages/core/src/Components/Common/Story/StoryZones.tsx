import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useRef } from 'react'
import { type DimensionValue, Pressable, StyleSheet } from 'react-native'

type Props = {
  /** Of each of the two. */
  width: DimensionValue
  /** Milliseconds until a press holds the story. */
  holdDelay: number
  testIDs: { back: string; forward: string }
  onBack: () => void
  onForward: () => void
  onHoldChange: (isHeld: boolean) => void
}

/** The sides of a story: a tap turns the slide, a held finger stops it. */
export function StoryZones({ width, holdDelay, testIDs, onBack, onForward, onHoldChange }: Props) {
  const isHeld = useRef(false)
  // A held press is no tap when it ends: the story only goes on.
  const zone = {
    role: 'button',
    delayLongPress: holdDelay,
    onLongPress: () => {
      isHeld.current = true
      onHoldChange(true)
    },
    onPressOut: () => {
      if (isHeld.current) onHoldChange(false)
      isHeld.current = false
    },
  } as const
  return (
    <>
      <Pressable
        {...zone}
        aria-label={CoreI18n.t('DeckPreview_shortcuts_previous')}
        testID={testIDs.back}
        style={[styles.zone, styles.left, { width }]}
        onPress={onBack}
      />
      <Pressable
        {...zone}
        aria-label={CoreI18n.t('Common_Next')}
        testID={testIDs.forward}
        style={[styles.zone, styles.right, { width }]}
        onPress={onForward}
      />
    </>
  )
}

const styles = StyleSheet.create({
  zone: { position: 'absolute', top: 0, bottom: 0 },
  left: { left: 0 },
  right: { right: 0 },
})
