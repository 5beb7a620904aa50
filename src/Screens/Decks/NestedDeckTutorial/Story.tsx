import { I18n } from '@app/Localisation/I18n'
import { ProgressLineBar } from '@core/Components/Common/ProgressLineBar/ProgressLineBar'
import { ProgressLineBarType } from '@core/Components/Common/ProgressLineBar/ProgressLineBarType'
import { CloseButton } from '@core/DesignSystem/Buttons/CloseButton/CloseButton'
import { getSpokenName } from '@core/DesignSystem/Buttons/getSpokenName'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { useEffect, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { NestedDecksPicture } from './NestedDecksPicture'

const SLIDES = [
  { title: 'NestedDeckTutorialScreenTitle_1', subtitle: 'NestedDeckTutorialScreenSubtitle_1' },
  { title: 'NestedDeckTutorialScreenTitle_2', subtitle: 'NestedDeckTutorialScreenSubtitle_2' },
  { title: 'NestedDeckTutorialScreenTitle_3', subtitle: undefined },
] as const

/** Milliseconds. */
const TICK = 250
const SLIDE_DURATION = 10_000

type Props = { isPlaying: boolean; onEnd: () => void }

/** Slides that go on by themselves; a tap on either half turns them, and a held finger stops them. */
export function Story({ isPlaying, onEnd }: Props) {
  const styles = useStyles(createStyles)
  const [{ slide, elapsed }, setPlace] = useState({ slide: 0, elapsed: 0 })
  const [isHeld, setIsHeld] = useState(false)

  const goTo = (next: number) => {
    if (next >= SLIDES.length) onEnd()
    else setPlace({ slide: Math.max(0, next), elapsed: 0 })
  }
  const tick = useLatestCallback(() => {
    if (elapsed + TICK >= SLIDE_DURATION) goTo(slide + 1)
    else setPlace({ slide, elapsed: elapsed + TICK })
  })
  useEffect(() => {
    if (!isPlaying || isHeld) return
    const timer = setInterval(tick, TICK)
    return () => clearInterval(timer)
  }, [isPlaying, isHeld, tick])

  const getProgress = (index: number) => {
    if (index !== slide) return index < slide ? 1 : 0
    return elapsed / SLIDE_DURATION
  }
  const renderHalf = (side: 'left' | 'right', step: number) => (
    <Pressable
      role="button"
      aria-label={getSpokenName(`${side}_half`, side === 'right' ? CoreI18n.t('Common_Next') : undefined)}
      testID={`nested_deck_tutorial_bulletin_overlay_${side}_button`}
      delayLongPress={300}
      onLongPress={() => setIsHeld(true)}
      onPressOut={() => setIsHeld(false)}
      onPress={() => goTo(slide + step)}
      style={styles.half}
    />
  )
  const { title, subtitle } = SLIDES[slide] ?? SLIDES[0]
  return (
    <View style={styles.story}>
      <View style={styles.header}>
        <View style={styles.bars}>
          {SLIDES.map((item, index) => (
            <ProgressLineBar
              key={item.title}
              type={ProgressLineBarType.black}
              progress={getProgress(index)}
              isRounded
              isOneWayAnimation
              animationDuration={TICK}
              style={styles.bar}
            />
          ))}
        </View>
        <CloseButton
          accessibilityLabel="nested_deck_tutorial_bulletin_close_button"
          spokenName={CoreI18n.t('Common_Close')}
          onPress={onEnd}
        />
      </View>
      <View style={styles.slide}>
        <Text role="heading" style={styles.title}>
          {I18n.t(title)}
        </Text>
        {subtitle && <Text style={styles.subtitle}>{I18n.t(subtitle)}</Text>}
        <View style={styles.picture}>
          <NestedDecksPicture slide={slide} width={280} />
        </View>
        <View style={styles.halves}>
          {renderHalf('left', -1)}
          {renderHalf('right', 1)}
        </View>
      </View>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    story: { ...(IS_WEB ? { minHeight: 560 } : { flex: 1 }), padding: Spacing.Four, gap: Spacing.Five },
    header: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Four },
    bars: { flex: 1, flexDirection: 'row', gap: Spacing.Two },
    bar: { flex: 1 },
    slide: { flex: 1, alignItems: 'center', gap: Spacing.Four, paddingHorizontal: Spacing.Two },
    title: { ...fonts.heading.h1, maxWidth: 420, textAlign: 'center', color: colors.text.primary },
    subtitle: {
      ...fonts.paragraph.medium,
      maxWidth: 420,
      textAlign: 'center',
      color: colors.text.secondary,
    },
    picture: { flex: 1, justifyContent: 'center' },
    halves: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
    half: { flex: 1 },
  })
