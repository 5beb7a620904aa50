import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { Text } from '@core/DesignSystem/Text/Text'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { MotionView } from '@core/Platform/MotionView'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { BrainMascot } from '../Art/BrainMascot'
import type { Motion } from '../Art/motions'
import { OnboardingV4Frame } from '../Layout/OnboardingV4Frame/OnboardingV4Frame'
import { useOnboardingV4Styles } from '../Layout/useOnboardingV4Styles'
import { SpeechBubble } from '../SpeechBubble/SpeechBubble'
import { createStyles, TAG_COLORS } from './createStyles'
import { getLoadingDuration, TAG_DURATION, TAG_INTERVAL, TAGS_SHOWN_AFTER } from './loadingTimeline'
import { MakingCardsArt } from './MakingCardsArt'
import { useAnswerTags } from './useAnswerTags'

type Props = {
  isFocused: boolean
  /** Asks for what suits the answers. Nothing waits for it. */
  onStart: () => void
  onNavigateNext: () => void
}

const growTag = (place: number): Motion => ({
  animationName: { from: { transform: [{ scale: 0 }] }, to: { transform: [{ scale: 1 }] } },
  animationDuration: TAG_DURATION,
  animationDelay: place * TAG_INTERVAL,
  animationTimingFunction: 'ease-out',
  animationFillMode: 'both',
})

/** Goes on by itself, once. Who comes back finds it finished. */
export function OnboardingV4LoadingView({ isFocused, onStart, onNavigateNext }: Props) {
  const styles = useOnboardingV4Styles(createStyles)
  const tags = useAnswerTags()
  const [areTagsVisible, setAreTagsVisible] = useState(false)
  const hasMovedOn = useRef(false)
  const start = useLatestCallback(onStart)
  const moveOn = useLatestCallback(() => {
    hasMovedOn.current = true
    onNavigateNext()
  })
  const duration = getLoadingDuration(tags.length)
  useLogEventOnMount('view_ob_card_loading')

  useEffect(() => {
    if (!isFocused || hasMovedOn.current) return
    start()
    const timers = [setTimeout(() => setAreTagsVisible(true), TAGS_SHOWN_AFTER), setTimeout(moveOn, duration)]
    return () => timers.forEach(clearTimeout)
  }, [isFocused, duration, start, moveOn])

  return (
    <OnboardingV4Frame contentStyle={styles.content}>
      <SpeechBubble>
        <Text role="status" style={styles.speech}>
          {CoreI18n.t('OnboardingV4_Loading_tooltip')}
        </Text>
      </SpeechBubble>
      <BrainMascot pose="waving" width={200} />
      <View style={styles.cards}>
        <MakingCardsArt width={styles.cards.width} />
        <View style={styles.tags}>
          {areTagsVisible &&
            tags.map((tag, place) => (
              <MotionView
                key={tag}
                style={[
                  styles.tag,
                  { backgroundColor: TAG_COLORS[place % TAG_COLORS.length] },
                  growTag(place),
                ]}
              >
                <Text style={styles.tagText}>{tag}</Text>
              </MotionView>
            ))}
        </View>
      </View>
    </OnboardingV4Frame>
  )
}
