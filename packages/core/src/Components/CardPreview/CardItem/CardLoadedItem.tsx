import { LazyCardView } from '@core/Components/CardView/LazyCardView'
import type { Shortcut } from '@core/DesignSystem/KeyboardShortcuts/Shortcut'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { BuilderPreviewCard } from '@core/Models/Card'
import type { Deck } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { Suspense } from 'react'
import { View } from 'react-native'
import { checkShouldShowCardPreviewHint } from '../cardPreviewHint'
import { createSharedStyles } from '../createSharedStyles'
import { getCardViewRawHtml } from '../getCardViewRawHtml'
import { NextButton } from '../NextButton/NextButton'
import { createStyles } from './createStyles'
import { FrozenTag } from './FrozenTag'

export type CardLoadedItemProps = {
  card: BuilderPreviewCard
  deck: Deck
  /** Where given, cards of frozen notes say so. */
  notes?: readonly Note[]
  /** False silences the card. */
  isFocused: boolean
  shortcuts: readonly Shortcut[]
  checkIsAnswerShowed: (cardId: BuilderPreviewCard['id']) => boolean
  toggleShowAnswer: (cardId: BuilderPreviewCard['id']) => void
}

/** A card that a tap turns. */
export function CardLoadedItem({ card, deck, notes, isFocused, shortcuts, ...props }: CardLoadedItemProps) {
  const sharedStyles = useStylesArgs(createSharedStyles, [])
  const styles = useStyles(createStyles)
  const isAnswer = props.checkIsAnswerShowed(card.id)
  const flip = () => props.toggleShowAnswer(card.id)
  const isFrozen = notes?.some(({ id, isFrozen }) => isFrozen && id === card.libraryNoteId)

  return (
    <View style={sharedStyles.cardContainer}>
      {isFrozen && <FrozenTag style={styles.frozenTag} />}
      <Suspense fallback={<CenteredActivityIndicator />}>
        <LazyCardView
          isPreviewMode
          showCursorPointer
          rawHtml={getCardViewRawHtml(isAnswer, card.isReversed, card.front.rawHtml, card.back.rawHtml)}
          cardId={card.id}
          deckId={card.deckId}
          isAnswer={isAnswer}
          isCardReversed={card.isReversed}
          isFocused={isFocused}
          shortcuts={shortcuts}
          fontSettings={deck.fontSettings}
          isTTSWholeTextEnabled={deck.ttsWholeCardPronunciation}
          ttsFrontSideLanguage={deck.ttsFrontSideLanguage}
          ttsBackSideLanguage={deck.ttsBackSideLanguage}
          ttsMap={card.textToSpeechMap}
          frontTTS={card.front.tts}
          backTTS={card.back.tts}
          style={sharedStyles.cardViewContainer}
          onTap={flip}
        />
      </Suspense>
      {checkShouldShowCardPreviewHint() && (
        <NextButton
          title={CoreI18n.t(
            isAnswer ? 'CardPreview_Content_ToSee_FrontSide' : 'CardPreview_Content_ToSee_BackSide',
          )}
          shortcutScopes={ShortcutScopeKey.cardPreview}
          onPress={flip}
        />
      )}
    </View>
  )
}
