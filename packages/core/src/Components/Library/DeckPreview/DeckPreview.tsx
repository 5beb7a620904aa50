import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import type { SharedDeck } from '@core/Models/SharedDeck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { checkIsLibraryDeck } from '@core/Store/Decks/Rules/checkIsLibraryDeck'
import { useAddSharedDeck } from '@core/Store/Library/hooks/useAddSharedDeck'
import { useCardsPreview } from '@core/Store/Library/hooks/useCardsPreview'
import { useLoadNotes } from '@core/Store/Library/hooks/useLoadNotes'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { createColumnStyle } from '../Common/createColumnStyle'
import { LibrarySectionHeader } from '../Common/LibrarySectionHeader'
import { LongText } from '../Common/LongText'
import { DeckPreviewCardView } from './DeckPreviewCardView'
import { DeckPreviewFooter } from './DeckPreviewFooter'
import { DeckPreviewHeader } from './DeckPreviewHeader'
import { DeckPreviewNoteCell } from './DeckPreviewNoteCell'

const [DESCRIPTION_LINES, NOTES_SHOWN] = [4, 4]

type Props = {
  deck: LibraryDeck | SharedDeck
  searchQuery?: string
  /** Between the description and the notes. */
  reviews?: ReactNode
  /** Below everything. */
  children?: ReactNode
  onRequestOpenDeck: (deckId: DeckId) => void
  onSeeAllCardsPress: () => void
  onRequestOpenAuthorProfile?: () => void
  /** Asked before the deck is added; false stops it. */
  addDeckPreCheck?: () => boolean
}

/** Somebody else's deck, before one takes it. */
export function DeckPreview({ deck, searchQuery, addDeckPreCheck, ...props }: Props) {
  const isLibraryDeck = checkIsLibraryDeck(deck)
  const styles = useStyles(createStyles)
  const cards = useCardsPreview(deck)
  const { notes, reloadNotes } = useLoadNotes(deck, { limit: NOTES_SHOWN })
  const [addSharedDeck, isAdding] = useAddSharedDeck()
  const [addedDeckId, setAddedDeckId] = useState(
    !isLibraryDeck && deck.isLearningByCurrentUser ? deck.id : undefined,
  )
  useMount(() =>
    AppAnalytics.getInstance().logEvent(
      isLibraryDeck ? 'view_library_deck_screen' : 'View_share_deck_preview_screen',
    ),
  )

  const { loadingDataStatus, exampleCards, totalCardsViewed } = cards.cardsPreviewState
  if (loadingDataStatus.state === 'failed' && !exampleCards.length) {
    const reload = () => {
      reloadNotes()
      cards.reloadCardsPreview()
    }
    return <LoadingError error={loadingDataStatus.error} style={styles.error} onTryAgain={reload} />
  }

  const addTitle = isLibraryDeck ? 'Library_DeckPreview_add' : 'DeckPreview_studyDeck'
  const pressMainButton = () => {
    if (addedDeckId !== undefined) return props.onRequestOpenDeck(addedDeckId)
    if (addDeckPreCheck && !addDeckPreCheck()) return
    addSharedDeck(deck, { searchQuery, viewedCardsCount: totalCardsViewed, onAdded: setAddedDeckId })
  }
  return (
    <>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <View style={styles.column}>
          <DeckPreviewHeader deck={deck} onRequestOpenAuthorProfile={props.onRequestOpenAuthorProfile} />
          <DeckPreviewCardView cards={cards} deckId={deck.id} totalCardsCount={deck.cardsCount} />
          {!!deck.description && (
            <View>
              <LibrarySectionHeader label={CoreI18n.t('Library_about_this_deck')} />
              <LongText lines={DESCRIPTION_LINES}>{deck.description}</LongText>
            </View>
          )}
        </View>
        {props.reviews}
        {notes.length > 0 && (
          <View style={styles.column}>
            <View style={styles.notes}>
              <LibrarySectionHeader
                label={CoreI18n.t('CardsList_cards_in_deck')}
                value={deck.cardsCount}
                onMorePress={props.onSeeAllCardsPress}
              />
              {notes.map(note => (
                <DeckPreviewNoteCell key={note.id} note={note} />
              ))}
            </View>
          </View>
        )}
        {props.children}
      </ScrollView>
      <DeckPreviewFooter
        title={CoreI18n.t(addedDeckId === undefined ? addTitle : 'Library_DeckPreview_open_deck')}
        isLoading={isAdding}
        onPress={pressMainButton}
      />
    </>
  )
}

const createStyles = (context: StyleContext) =>
  StyleSheet.create({
    scroll: { flex: 1 },
    content: { gap: Spacing.Eight, paddingVertical: Spacing.Four },
    column: { ...createColumnStyle(context), gap: Spacing.Six },
    notes: { gap: Spacing.Two },
    error: { marginHorizontal: Spacing.Four },
  })
