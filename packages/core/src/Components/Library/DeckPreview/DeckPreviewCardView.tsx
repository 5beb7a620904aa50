import { NextButton } from '@core/Components/CardPreview/NextButton/NextButton'
import { withoutGap } from '@core/Components/CardPreview/withoutGap'
import { LazyCardView } from '@core/Components/CardView/LazyCardView'
import { ArrowButton } from '@core/DesignSystem/Buttons/ArrowButton/ArrowButton'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { AnySharedDeckExampleCard } from '@core/Models/SharedDeck'
import { IS_WEB, IS_WEB_DESKTOP } from '@core/Platform/Flags'
import type { useCardsPreview } from '@core/Store/Library/hooks/useCardsPreview'
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { LibrarySectionHeader } from '../Common/LibrarySectionHeader'

type Props = { cards: ReturnType<typeof useCardsPreview>; deckId: number; totalCardsCount: number }

const getHint = (isAnswerShown: boolean) => {
  if (isAnswerShown) return IS_WEB ? 'Library_DeckPreview_nextCard_click' : 'Library_DeckPreview_nextCard_tap'
  return IS_WEB ? 'Library_DeckPreview_showAnswer_click' : 'Library_DeckPreview_showAnswer_tap'
}

const createSide = (card: AnySharedDeckExampleCard, isAnswer: boolean) => ({
  rawHtml: (isAnswer ? card.back : card.front).rawHtml,
  isAnswer,
  frontTTS: card.front.preview,
  backTTS: card.back.preview,
  ttsMap: isAnswer ? card.textToSpeechMap : withoutGap(card.textToSpeechMap, card.front.rawHtml),
})

/** Sample cards of the deck: a tap shows the answer, the next tap the next card. */
export function DeckPreviewCardView({ cards, deckId, totalCardsCount }: Props) {
  const { cardsPreviewState, showAnswer, navigateCardsPreview } = cards
  const { exampleCards, currentExampleCardIdx, isAnswerShown, loadingDataStatus } = cardsPreviewState
  const card = exampleCards[currentExampleCardIdx]
  const nextCard = exampleCards[currentExampleCardIdx + 1]
  const isLoading = loadingDataStatus.state === 'loading'
  const styles = useStyles(createStyles)

  const goOn = useLatestCallback(() => (isAnswerShown ? navigateCardsPreview('next') : showAnswer()))
  const showNext = useLatestCallback(() => navigateCardsPreview('next'))
  const showPrevious = useLatestCallback(() => navigateCardsPreview('previous'))
  const shortcuts = useMemo(
    () => [
      { type: ShortcutType.Flip, handler: goOn },
      { type: ShortcutType.DeckPreviewPrevious, handler: showPrevious },
      { type: ShortcutType.DeckPreviewNext, handler: showNext },
    ],
    [goOn, showPrevious, showNext],
  )

  return (
    <View style={styles.container}>
      {totalCardsCount > 0 && (
        <LibrarySectionHeader
          label={`${CoreI18n.t('DeckPreview_cards_counter_title')} ${currentExampleCardIdx + 1} / ${totalCardsCount}`}
        />
      )}
      <View style={styles.row}>
        {IS_WEB_DESKTOP && (
          <ArrowButton
            arrowDirection="left"
            size="small"
            isDisabled={isLoading || currentExampleCardIdx === 0}
            shortcutType={ShortcutType.DeckPreviewPrevious}
            onPress={showPrevious}
          />
        )}
        <View style={styles.card}>
          {isLoading && <CenteredActivityIndicator />}
          {card && !isLoading && (
            <>
              <LazyCardView
                {...createSide(card, isAnswerShown)}
                cardId={card.id}
                deckId={deckId}
                upcomingSides={[
                  ...(isAnswerShown ? [] : [createSide(card, true)]),
                  ...(nextCard ? [createSide(nextCard, false)] : []),
                ]}
                isPreviewMode
                isNestedScrollEnabled
                showCursorPointer
                shortcuts={shortcuts}
                style={styles.page}
                onTap={goOn}
              />
              <NextButton withoutHapticFeedback title={CoreI18n.t(getHint(isAnswerShown))} onPress={goOn} />
            </>
          )}
        </View>
        {IS_WEB_DESKTOP && (
          <ArrowButton
            arrowDirection="right"
            size="small"
            isDisabled={isLoading || currentExampleCardIdx + 1 >= totalCardsCount}
            shortcutType={ShortcutType.DeckPreviewNext}
            onPress={showNext}
          />
        )}
      </View>
    </View>
  )
}

const createStyles = ({ colors, height }: StyleContext) =>
  StyleSheet.create({
    container: { gap: Spacing.Two },
    row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Three },
    card: {
      flex: 1,
      height: height / (IS_WEB ? 2 : 2.1),
      borderRadius: Radius.L,
      borderWidth: 1,
      borderColor: colors.elements.outline,
      backgroundColor: colors.system.surface,
      overflow: 'hidden',
    },
    page: { flex: 1, paddingHorizontal: Spacing.Two },
  })
