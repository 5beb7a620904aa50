import { LazyCardView } from '@core/Components/CardView/LazyCardView'
import type { CardViewProps } from '@core/Components/CardView/types'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { createSharedStyles } from './createSharedStyles'
import { getCardViewRawHtml } from './getCardViewRawHtml'
import { NextButton } from './NextButton/NextButton'

type Props = Omit<CardViewProps, 'rawHtml' | 'upcomingSides' | 'onTap' | 'isPreviewMode' | 'style'> & {
  frontRawHtml: string
  backRawHtml: string
  onFlip: () => void
  /** Shows the bar that explains the tap. */
  isHintShown: boolean
  withoutHapticFeedback?: boolean
  /** Behind and above the card's page. */
  children?: ReactNode
}

/** A framed card that turns with a tap. Its other side is prepared behind the visible one. */
export function FlippableCard(props: Props) {
  const { frontRawHtml, backRawHtml, onFlip, isHintShown, withoutHapticFeedback, children, ...cardProps } =
    props
  const { isAnswer = false, isCardReversed = false, isFocused, cardPreset } = cardProps
  const styles = useStylesArgs(createSharedStyles, [cardPreset?.cardBackgroundColor])
  const getHtml = (isAnswerSide: boolean) =>
    getCardViewRawHtml(isAnswerSide, isCardReversed, frontRawHtml, backRawHtml)
  const { frontTTS, backTTS, ttsMap } = cardProps
  const otherSide = {
    rawHtml: getHtml(!isAnswer),
    isAnswer: !isAnswer,
    isCardReversed,
    frontTTS,
    backTTS,
    ttsMap,
  }

  return (
    <View style={styles.cardContainer}>
      {children}
      <LazyCardView
        {...cardProps}
        isPreviewMode
        showCursorPointer
        rawHtml={getHtml(isAnswer)}
        upcomingSides={isFocused ? [otherSide] : undefined}
        style={styles.cardViewContainer}
        onTap={onFlip}
      />
      {isHintShown && (
        <NextButton
          title={CoreI18n.t(
            isAnswer ? 'CardPreview_Content_ToSee_FrontSide' : 'CardPreview_Content_ToSee_BackSide',
          )}
          shortcutScopes={ShortcutScopeKey.cardPreview}
          withoutHapticFeedback={withoutHapticFeedback}
          onPress={onFlip}
        />
      )}
    </View>
  )
}
