import { createSharedStyles } from '@core/Components/CardPreview/createSharedStyles'
import { FlippableCard } from '@core/Components/CardPreview/FlippableCard'
import { withoutGap } from '@core/Components/CardPreview/withoutGap'
import type { CardViewProps } from '@core/Components/CardView/types'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { View } from 'react-native'

type Props = Pick<
  CardViewProps,
  'cardId' | 'deckId' | 'shortcuts' | 'isFocused' | 'ttsMap' | 'frontTTS' | 'backTTS'
> & {
  isAnswerVisible: boolean
  frontRawHtml?: string
  backRawHtml?: string
  isLoading?: boolean
  onTap: () => void
}

/** An example card of a library deck. */
export function ExampleCard({
  isAnswerVisible,
  frontRawHtml,
  backRawHtml,
  isLoading,
  onTap,
  frontTTS,
  backTTS,
  ttsMap,
  ...props
}: Props) {
  const styles = useStylesArgs(createSharedStyles, [])
  if (isLoading || frontRawHtml === undefined || backRawHtml === undefined) {
    return (
      <View style={styles.cardContainer}>
        <CenteredActivityIndicator />
      </View>
    )
  }
  const speech = { frontTTS, backTTS }
  return (
    <FlippableCard
      {...props}
      isHintShown
      withoutHapticFeedback
      question={{ rawHtml: frontRawHtml, ttsMap: ttsMap && withoutGap(ttsMap, frontRawHtml), ...speech }}
      answer={{ rawHtml: backRawHtml, ttsMap, isAnswer: true, ...speech }}
      isAnswerShown={isAnswerVisible}
      onFlip={onTap}
    />
  )
}
