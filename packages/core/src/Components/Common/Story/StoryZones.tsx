import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useRef } from 'react'
import { type DimensionValue, Pressable, StyleSheet } from 'react-native'

type Props = {
  /** The width of each of the two zones. */
  width: DimensionValue
  /** Milliseconds until a press pauses the story. */
  holdDelay: number
  testIDs: { back: string; forward: string }
  onBack: () => void
  onForward: () => void
  onHoldChange: (isHeld: boolean) => void
}

/** The sides of a story: a tap changes the slide, a long press pauses it. */
export function StoryZones({ width, holdDelay, testIDs, onBack, onForward, onHoldChange }: Props) {
  const isHeld = useRef(false)
  // The end of a long press is not a tap: the story only resumes.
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
