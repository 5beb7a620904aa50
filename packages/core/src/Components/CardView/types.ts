import type { Shortcut } from '@core/DesignSystem/KeyboardShortcuts/Shortcut'
import type { Card, CardTextToSpeechMap } from '@core/Models/Card'
import type { DeckId } from '@core/Models/Deck'
import type { FontSettings } from '@core/Models/FontSettings'
import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { ScrollDirection } from '../CardPage/Messages/CardPageMessage'
import type { CardPagePreset } from '../CardPage/types'

/** One side of a card, question or answer. */
export type CardSideSource = {
  /** The side's page, as the service made it. */
  rawHtml: string
  isAnswer?: boolean
  isCardReversed?: boolean
  /** The text that the device speaks for each side. Empty for a side that has nothing to speak. */
  frontTTS?: string
  backTTS?: string
  ttsMap?: CardTextToSpeechMap | null
}

export type CardViewHandle = {
  /** Lets both sides speak by themselves once more, after the card has been changed. */
  resetTTSAutoplayKeys: () => void
  scroll: (direction: ScrollDirection) => void
}

export type CardViewProps = CardSideSource & {
  ref?: Ref<CardViewHandle>
  deckId: DeckId
  cardId: Card['id']
  /**
   * What will be shown next, such as the answer and the question after it. It is laid out behind the card,
   * so that it comes at once.
   */
  upcomingSides?: readonly CardSideSource[]
  /** The device speaks whole sides, where the card has no clips. */
  isTTSWholeTextEnabled?: boolean
  ttsFrontSideLanguage?: string | null
  ttsBackSideLanguage?: string | null
  /** A side speaks by itself when it is shown. */
  shouldAutoplay?: boolean
  /** The device begins to speak a side. The study screen counts it. */
  onSpeechStart?: () => void
  fontSettings?: FontSettings | null
  cardPreset?: CardPagePreset | null
  showCursorPointer?: boolean
  isOfflineModeActive?: boolean
  /** False silences the card, as when another one of a carousel stands in front. */
  isFocused?: boolean
  isPreviewMode?: boolean
  isNestedScrollEnabled?: boolean
  /** A tap on the card, apart from its controls. */
  onTap?: () => void
  /** For keys that are pressed while the card has the keyboard. */
  shortcuts?: readonly Shortcut[]
  style?: StyleProp<ViewStyle>
}
