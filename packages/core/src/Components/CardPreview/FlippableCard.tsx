import { LazyCardView } from '@core/Components/CardView/LazyCardView'
import type { CardSideSource, CardViewProps } from '@core/Components/CardView/types'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { createSharedStyles } from './createSharedStyles'
import { NextButton } from './NextButton/NextButton'

type Props = Omit<
  CardViewProps,
  keyof CardSideSource | 'upcomingSides' | 'onTap' | 'isPreviewMode' | 'style'
> & {
  question: CardSideSource
  answer: CardSideSource
  isAnswerShown: boolean
  onFlip: () => void
  /** Shows the bar that explains the tap. */
  isHintShown: boolean
  withoutHapticFeedback?: boolean
  /** Shown above the card's page, like the mark of a frozen note, or behind it, like a background picture. */
  children?: ReactNode
}

/** A framed card that turns with a tap. Its other side is prepared behind the visible one. */
export function FlippableCard(props: Props) {
  const {
    question,
    answer,
    isAnswerShown,
    onFlip,
    isHintShown,
    withoutHapticFeedback,
    children,
    ...cardProps
  } = props
  const { isFocused, cardPreset } = cardProps
  const styles = useStylesArgs(createSharedStyles, [cardPreset?.cardBackgroundColor])
  const [side, otherSide] = isAnswerShown ? [answer, question] : [question, answer]

  return (
    <View style={styles.cardContainer}>
      {children}
      <LazyCardView
        {...cardProps}
        {...side}
        isPreviewMode
        showCursorPointer
        upcomingSides={isFocused ? [otherSide] : undefined}
        style={styles.cardViewContainer}
        onTap={onFlip}
      />
      {isHintShown && (
        <NextButton
          title={CoreI18n.t(
            isAnswerShown ? 'CardPreview_Content_ToSee_FrontSide' : 'CardPreview_Content_ToSee_BackSide',
          )}
          shortcutScopes={ShortcutScopeKey.cardPreview}
          withoutHapticFeedback={withoutHapticFeedback}
          onPress={onFlip}
        />
      )}
    </View>
  )
}
