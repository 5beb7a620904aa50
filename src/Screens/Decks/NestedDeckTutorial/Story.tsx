import { I18n } from '@app/Localisation/I18n'
import { StoryBars } from '@core/Components/Common/Story/StoryBars'
import { StoryZones } from '@core/Components/Common/Story/StoryZones'
import { useStoryClock } from '@core/Components/Common/Story/useStoryClock'
import { CloseButton } from '@core/DesignSystem/Buttons/CloseButton/CloseButton'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { NestedDecksPicture } from './NestedDecksPicture'

const SLIDES = [
  { title: 'NestedDeckTutorialScreenTitle_1', subtitle: 'NestedDeckTutorialScreenSubtitle_1' },
  { title: 'NestedDeckTutorialScreenTitle_2', subtitle: 'NestedDeckTutorialScreenSubtitle_2' },
  { title: 'NestedDeckTutorialScreenTitle_3', subtitle: undefined },
] as const

/** In milliseconds. */
const SLIDE_DURATION = 10_000
const HOLD_DELAY = 300

const DURATIONS = SLIDES.map(() => SLIDE_DURATION)

/** The height of the texts. */
const OCCUPIED_HEIGHT = 340
/** Larger texts would leave no room for the picture. */
const MAX_FONT_SCALE = 1.3

/** As wide as the sheet allows, which is a dialog in browsers. */
function usePictureWidth(): number {
  const { width, height } = useWindowDimensions()
  return IS_WEB ? 280 : Math.min(width - 2 * Spacing.Eight, Math.max(height - OCCUPIED_HEIGHT, 200), 560)
}

type Props = { isPlaying: boolean; onEnd: () => void }

/** Slides that change by themselves. A tap on either half changes them, and a long press pauses them. */
export function Story({ isPlaying, onEnd }: Props) {
  const styles = useStyles(createStyles)
  const { colors } = useTheme()
  const pictureWidth = usePictureWidth()
  const [{ slide, visit }, setPlace] = useState({ slide: 0, visit: 0 })
  const [isHeld, setIsHeld] = useState(false)
  const isPaused = !isPlaying || isHeld

  /** Going back from the first slide restarts it. */
  const goTo = (next: number) => {
    if (next >= SLIDES.length) onEnd()
    else setPlace({ slide: Math.max(0, next), visit: visit + 1 })
  }
  useStoryClock(visit, isPaused, [[SLIDE_DURATION, () => goTo(slide + 1)]])

  const { title, subtitle } = SLIDES[slide] ?? SLIDES[0]
  return (
    <View style={styles.story}>
      <View style={styles.header}>
        <StoryBars
          durations={DURATIONS}
          index={slide}
          visit={visit}
          isPaused={isPaused}
          color={colors.text.primary}
          height={5}
          gap={Spacing.Two}
        />
        <CloseButton accessibilityLabel="nested_deck_tutorial_bulletin_close_button" onPress={onEnd} />
      </View>
      <View style={styles.slide}>
        <Text role="heading" style={styles.title} maxFontSizeMultiplier={MAX_FONT_SCALE}>
          {I18n.t(title)}
        </Text>
        {subtitle && (
          <Text style={styles.subtitle} maxFontSizeMultiplier={MAX_FONT_SCALE}>
            {I18n.t(subtitle)}
          </Text>
        )}
        <View style={styles.picture}>
          <NestedDecksPicture slide={slide} width={pictureWidth} />
        </View>
        <StoryZones
          width="50%"
          holdDelay={HOLD_DELAY}
          testIDs={{
            back: 'nested_deck_tutorial_bulletin_overlay_left_button',
            forward: 'nested_deck_tutorial_bulletin_overlay_right_button',
          }}
          onBack={() => goTo(slide - 1)}
          onForward={() => goTo(slide + 1)}
          onHoldChange={setIsHeld}
        />
      </View>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    story: { ...(IS_WEB ? { minHeight: 600 } : { flex: 1 }), padding: Spacing.Four, gap: Spacing.Five },
    header: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Four },
    slide: { flex: 1, alignItems: 'center', gap: Spacing.Four, paddingHorizontal: Spacing.Two },
    title: { ...fonts.heading.h1, maxWidth: 420, textAlign: 'center', color: colors.text.primary },
    subtitle: {
      ...fonts.paragraph.medium,
      maxWidth: 420,
      textAlign: 'center',
      color: colors.text.secondary,
    },
    picture: { flex: 1, justifyContent: 'center' },
  })
