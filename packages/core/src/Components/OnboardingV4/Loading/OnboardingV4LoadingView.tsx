import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { Text } from '@core/DesignSystem/Text/Text'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import Animated, { Easing, ZoomIn } from 'react-native-reanimated'
import { BrainMascot } from '../Art/BrainMascot'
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

const growTag = (place: number) =>
  ZoomIn.duration(TAG_DURATION)
    .delay(place * TAG_INTERVAL)
    .easing(Easing.bezier(0.33, 1, 0.68, 1))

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
              <Animated.View
                key={tag}
                entering={growTag(place)}
                style={[styles.tag, { backgroundColor: TAG_COLORS[place % TAG_COLORS.length] }]}
              >
                <Text style={styles.tagText}>{tag}</Text>
              </Animated.View>
            ))}
        </View>
      </View>
    </OnboardingV4Frame>
  )
}
