import { useCardPreset } from '@core/Components/CardPresets/hooks/useCardPreset'
import { SpokenSide } from '@core/Components/Learning/SpokenSide'
import type { Shortcut } from '@core/DesignSystem/KeyboardShortcuts/Shortcut'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { BuilderPreviewCard } from '@core/Models/Card'
import type { Deck } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { useIsScreenReaderOn } from '@core/Platform/ScreenReader'
import { Image, StyleSheet } from 'react-native'
import { checkShouldShowCardPreviewHint } from '../cardPreviewHint'
import { createCardSide } from '../createCardSide'
import { FlippableCard } from '../FlippableCard'
import { createStyles } from './createStyles'
import { FrozenTag } from './FrozenTag'

export type CardLoadedItemProps = {
  card: BuilderPreviewCard
  deck: Deck
  /** When given, cards of frozen notes are marked. */
  notes?: readonly Note[]
  /** False stops the card's sounds. */
  isFocused: boolean
  shortcuts: readonly Shortcut[]
  checkIsAnswerShowed: (cardId: BuilderPreviewCard['id']) => boolean
  toggleShowAnswer: (cardId: BuilderPreviewCard['id']) => void
}

export function CardLoadedItem({ card, deck, notes, isFocused, shortcuts, ...props }: CardLoadedItemProps) {
  const styles = useStyles(createStyles)
  const cardPreset = useCardPreset(deck.cardPresetId)
  // A tap on the card is no way to turn it for people who can't see the card.
  const isTurnedByButton = useIsScreenReaderOn()
  const isAnswerShown = props.checkIsAnswerShowed(card.id)
  const isNoteFrozen = notes?.some(({ id, isFrozen }) => isFrozen && id === card.libraryNoteId)
  return (
    <FlippableCard
      cardId={card.id}
      deckId={card.deckId}
      question={createCardSide(card, false)}
      answer={createCardSide(card, true)}
      isAnswerShown={isAnswerShown}
      isFocused={isFocused}
      isHintShown={isTurnedByButton || checkShouldShowCardPreviewHint()}
      shortcuts={shortcuts}
      cardPreset={cardPreset}
      fontSettings={deck.fontSettings}
      isTTSWholeTextEnabled={deck.ttsWholeCardPronunciation}
      ttsFrontSideLanguage={deck.ttsFrontSideLanguage}
      ttsBackSideLanguage={deck.ttsBackSideLanguage}
      onFlip={() => props.toggleShowAnswer(card.id)}
    >
      {cardPreset?.cardBackgroundImageUrl && (
        <Image
          source={{ uri: cardPreset.cardBackgroundImageUrl }}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
      )}
      {isFocused && <SpokenSide card={card} deck={deck} isAnswerShown={isAnswerShown} />}
      {isNoteFrozen && <FrozenTag style={styles.frozenTag} />}
    </FlippableCard>
  )
}
