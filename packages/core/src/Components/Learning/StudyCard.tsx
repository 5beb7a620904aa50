import { CardView } from '@core/Components/CardView/CardView'
import type { CardViewHandle } from '@core/Components/CardView/types'
import type { Shortcut } from '@core/DesignSystem/KeyboardShortcuts/Shortcut'
import type { Deck } from '@core/Models/Deck'
import { useIsInternetConnected } from '@core/Services/Connectivity/useIsInternetConnected'
import { CardsCounter } from '@core/Store/Learning/CardsCounter'
import type { LearningCardData } from '@core/Store/Learning/learningSchemas'
import { selectIsLearningInOffline } from '@core/Store/Offline/OfflineSlice'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { type Ref, useMemo, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useCardPreset } from '../CardPresets/hooks/useCardPreset'
import { createCardSide } from '../CardPreview/createCardSide'
import { SpokenSide } from './SpokenSide'

/** Fixed when the card appears: otherwise its page would reload whenever the connection changes. */
function useIsOffline(data: LearningCardData) {
  const isLearningInOffline = useAppSelector(selectIsLearningInOffline)
  const isOffline = !useIsInternetConnected() || isLearningInOffline
  const [start, setStart] = useState({ data, isOffline })
  if (start.data !== data) setStart({ data, isOffline })
  return start.isOffline
}

type Props = {
  ref?: Ref<CardViewHandle>
  deck: Deck
  data: LearningCardData
  isAnswerShown?: boolean
  shortcuts?: readonly Shortcut[]
  onTap?: () => void
  /** Lays the card out for the study screen, before that opens. */
  isAhead?: boolean
  style?: StyleProp<ViewStyle>
}

/** The visible card. Its other side and the next card are laid out behind it. */
export function StudyCard(props: Props) {
  const { deck, data, isAnswerShown = false, isAhead = false } = props
  const { card, upcomingCard } = data
  const cardPreset = useCardPreset(deck.cardPresetId)
  const isOffline = useIsOffline(data)
  const upcomingSides = useMemo(
    () => [
      ...(isAnswerShown ? [] : [createCardSide(card, true)]),
      ...(upcomingCard ? [createCardSide(upcomingCard, false)] : []),
    ],
    [card, upcomingCard, isAnswerShown],
  )
  return (
    <>
      {!isAhead && <SpokenSide card={card} deck={deck} isAnswerShown={isAnswerShown} />}
      <CardView
        {...createCardSide(card, isAnswerShown)}
        ref={props.ref}
        isAhead={isAhead}
        cardId={card.id}
        deckId={card.deckId}
        upcomingSides={upcomingSides}
        cardPreset={cardPreset}
        fontSettings={deck.fontSettings}
        isTTSWholeTextEnabled={deck.ttsWholeCardPronunciation}
        ttsFrontSideLanguage={deck.ttsFrontSideLanguage}
        ttsBackSideLanguage={deck.ttsBackSideLanguage}
        shouldAutoplay={deck.ttsAutoplayEnabled}
        onSpeechStart={CardsCounter.incrementTTSPlayed}
        isOfflineModeActive={isOffline}
        shortcuts={props.shortcuts}
        onTap={props.onTap}
        style={props.style}
      />
    </>
  )
}
