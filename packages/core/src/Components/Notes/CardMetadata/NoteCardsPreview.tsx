import { extractTextWithClozesFromHtml } from '@core/Components/CardPage/Html/extractTextWithClozesFromHtml'
import { ArrowButton } from '@core/DesignSystem/Buttons/ArrowButton/ArrowButton'
import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { TABLET_MAX_WIDTH_AS_PERCENTAGE } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Card } from '@core/Models/Card'
import { IS_WEB } from '@core/Platform/Flags'
import { useCardMetadataStore } from '@core/Store/CardMetadata/useCardMetadataStore'
import { clamp } from '@core/Utils/clamp'
import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { NoteAudioAndImageTag } from '../NoteCell/NoteAudioAndImageTag'
import { NoteCell } from '../NoteCell/NoteCell'

/** The layout of cards in a list of this width. Phones and tablets show the edge of the next card. */
function getCardsLayout(listWidth: number, isTablet: boolean) {
  if (IS_WEB) return { cardWidth: listWidth, paddingLeft: 0, paddingRight: 0 }
  if (!isTablet) {
    const cardWidth = Math.max(0, listWidth - Spacing.Six)
    return { cardWidth, paddingLeft: Spacing.Two, paddingRight: Spacing.Four }
  }
  // Aligned with the centred column below.
  const columnWidth = listWidth * TABLET_MAX_WIDTH_AS_PERCENTAGE
  const padding = (listWidth - columnWidth) / 2
  return { cardWidth: columnWidth, paddingLeft: padding, paddingRight: padding }
}

type CardSides = Pick<Card, 'front' | 'back' | 'isReversed'>

/** What the card asks. */
function getCardFrontSide({ front, back, isReversed }: CardSides, withCloze: boolean) {
  if (withCloze) return extractTextWithClozesFromHtml(front.rawHtml)
  return isReversed ? back.preview : front.preview
}

const getCardBackSide = ({ front, back, isReversed }: CardSides) =>
  isReversed ? front.preview : back.preview

type Props = {
  card: Card
  width: number
  /** True to mark the clozes that the card asks for. */
  withCloze: boolean
}

function NoteCardsPreviewCell({ card, width, withCloze }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={[styles.card, { width }]}>
      <NoteCell
        accessibilityLabel="card_preview"
        title={getCardFrontSide(card, withCloze)}
        body={getCardBackSide(card)}
        numberOfCards={1}
        bottomView={<NoteAudioAndImageTag hasAudio={card.hasAudio} hasImage={card.hasImage} />}
      />
    </View>
  )
}

const SCROLL_EVENT_THROTTLE = 128
/** Milliseconds after the last swipe until the history of the visible card loads. */
const SETTLE_DURATION = 250

/** The cards of a note that has several. The sheet shows the history of the visible one. */
export function NoteCardsPreview() {
  const cards = useCardMetadataStore.use.cards()
  return cards && cards.length > 1 ? <CardsRow cards={cards} /> : null
}

function CardsRow({ cards }: { cards: readonly Card[] }) {
  const styles = useStyles(createStyles)
  const isTablet = useIsTablet()
  const listRef = useRef<ScrollView>(null)
  const [position, setPosition] = useState(0)
  const [listWidth, setListWidth] = useState(0)
  const { cardWidth, paddingLeft, paddingRight } = getCardsLayout(listWidth, isTablet)
  const withCloze = useCardMetadataStore(({ note }) => note?.label.type === 'cloze')
  const setActiveIndex = useCardMetadataStore.use.setActiveIndex()
  const lastPosition = cards.length - 1

  useEffect(() => {
    const timer = setTimeout(() => setActiveIndex(position), IS_WEB ? 0 : SETTLE_DURATION)
    return () => clearTimeout(timer)
  }, [position, setActiveIndex])

  const followScroll = (offset: number) => {
    if (cardWidth > 0) setPosition(clamp(Math.round(offset / cardWidth), 0, lastPosition))
  }
  const showCard = (next: number) => {
    setPosition(next)
    listRef.current?.scrollTo({ x: next * cardWidth, animated: true })
  }

  return (
    <View style={styles.container}>
      <View style={styles.row}>
        {IS_WEB && (
          <ArrowButton
            arrowDirection="left"
            size="small"
            isDisabled={position === 0}
            onPress={() => showCard(position - 1)}
          />
        )}
        <ScrollView
          ref={listRef}
          horizontal
          scrollEnabled={!IS_WEB}
          showsHorizontalScrollIndicator={false}
          snapToInterval={cardWidth}
          decelerationRate="fast"
          scrollEventThrottle={SCROLL_EVENT_THROTTLE}
          style={styles.list}
          contentContainerStyle={{ paddingLeft, paddingRight }}
          onLayout={({ nativeEvent }) => setListWidth(nativeEvent.layout.width)}
          // After a resize of the window, the same card stays visible.
          onContentSizeChange={() => listRef.current?.scrollTo({ x: position * cardWidth, animated: false })}
          onScroll={IS_WEB ? undefined : ({ nativeEvent }) => followScroll(nativeEvent.contentOffset.x)}
        >
          {listWidth > 0 &&
            cards.map(card => (
              <NoteCardsPreviewCell key={card.id} card={card} width={cardWidth} withCloze={withCloze} />
            ))}
        </ScrollView>
        {IS_WEB && (
          <ArrowButton
            arrowDirection="right"
            size="small"
            isDisabled={position === lastPosition}
            onPress={() => showCard(position + 1)}
          />
        )}
      </View>
      <Text style={styles.counter} aria-live="polite">
        {CoreI18n.t('CardMetadata_ReviewHistory_CardCounter', { count: position + 1, total: cards.length })}
      </Text>
    </View>
  )
}

const createStyles = ({ colors, fonts, isTablet }: StyleContext) =>
  StyleSheet.create({
    container: {
      // Except on tablets, the cards are part of the list of reviews, which already has this space.
      marginTop: isTablet ? Spacing.Four : 0,
      marginBottom: Spacing.Two,
    },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      marginHorizontal: IS_WEB ? Spacing.Four : Spacing.One,
      gap: IS_WEB ? Spacing.Two : 0,
    },
    list: { flex: 1 },
    card: { paddingHorizontal: Spacing.One },
    counter: {
      ...fonts.caption.medium,
      color: colors.text.secondary,
      textAlign: 'center',
      marginTop: Spacing.Two,
    },
  })
