import { AdvancedFlatList } from '@core/Components/Common/AdvancedFlatList/AdvancedFlatList'
import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import type { AnySharedDeckExampleNote, SharedDeck } from '@core/Models/SharedDeck'
import { IS_WEB, IS_WEB_DESKTOP } from '@core/Platform/Flags'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { checkIsLibraryDeck } from '@core/Store/Decks/Rules/checkIsLibraryDeck'
import { useAddSharedDeck } from '@core/Store/Library/hooks/useAddSharedDeck'
import { useCardsPreview } from '@core/Store/Library/hooks/useCardsPreview'
import { NOTES_PER_PAGE, useLoadNotes } from '@core/Store/Library/hooks/useLoadNotes'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { createColumnStyle } from '../Common/createColumnStyle'
import { getTotalPagesCount } from '../Common/getPages'
import { LibrarySectionHeader } from '../Common/LibrarySectionHeader'
import { LongText } from '../Common/LongText'
import { Pagination } from '../Common/Pagination'
import { DeckPreviewButton } from './DeckPreviewButton'
import { DeckPreviewCardView } from './DeckPreviewCardView'
import { DeckPreviewFooter } from './DeckPreviewFooter'
import { DeckPreviewHeader } from './DeckPreviewHeader'
import { DeckPreviewNoteCell } from './DeckPreviewNoteCell'

const DESCRIPTION_LINES = 2
/** Apps show only the first note, as the top of a pile. */
const [NOTES_SHOWN, LAYERS_SHOWN] = IS_WEB ? [NOTES_PER_PAGE] : [1, 3]

type Props = {
  deck: LibraryDeck | SharedDeck
  searchQuery?: string
  /** Shown between the description and the notes. */
  reviews?: ReactNode
  /** Shown below everything. */
  children?: ReactNode
  onRequestOpenDeck: (deckId: DeckId) => void
  onSeeAllCardsPress: () => void
  onRequestOpenAuthorProfile?: () => void
  onWebEmbedPress?: () => void
  /** Called before the deck is added; false prevents it. */
  addDeckPreCheck?: () => boolean
}

/** The page of another user's deck, before the user adds it. */
export function DeckPreview({ deck, searchQuery, addDeckPreCheck, ...props }: Props) {
  const isLibraryDeck = checkIsLibraryDeck(deck)
  const styles = useStyles(createStyles)
  const cards = useCardsPreview(deck)
  const [page, setPage] = useState(1)
  const { notes, notesContentState, reloadNotes } = useLoadNotes(deck, { page, limit: NOTES_SHOWN })
  const [addSharedDeck, isAdding] = useAddSharedDeck()
  const [addedDeckId, setAddedDeckId] = useState(
    !isLibraryDeck && deck.isLearningByCurrentUser ? deck.id : undefined,
  )
  useMount(() => {
    if (!isLibraryDeck) AppAnalytics.getInstance().logEvent('View_share_deck_preview_screen')
    else if (!IS_WEB) AppAnalytics.getInstance().logEvent('view_library_deck_screen')
  })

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
  const mainButton = {
    title: CoreI18n.t(addedDeckId === undefined ? addTitle : 'Library_DeckPreview_open_deck'),
    isLoading: isAdding,
    onPress: pressMainButton,
  }
  const header = (
    <View style={styles.header}>
      <View style={styles.column}>
        <DeckPreviewHeader
          deck={deck}
          onRequestOpenAuthorProfile={props.onRequestOpenAuthorProfile}
          onWebEmbedPress={props.onWebEmbedPress}
        />
        <DeckPreviewCardView cards={cards} deckId={deck.id} totalCardsCount={deck.cardsCount} />
        {IS_WEB_DESKTOP && <DeckPreviewButton {...mainButton} />}
        {!!deck.description && (
          <View>
            <LibrarySectionHeader label={CoreI18n.t('Library_about_this_deck')} />
            <LongText lines={IS_WEB ? undefined : DESCRIPTION_LINES} backgroundColorToken="system.background">
              {deck.description}
            </LongText>
          </View>
        )}
      </View>
      {props.reviews}
      <View style={styles.column}>
        <LibrarySectionHeader
          label={CoreI18n.t('CardsList_cards_in_deck')}
          value={deck.cardsCount}
          onMorePress={props.onSeeAllCardsPress}
        />
      </View>
    </View>
  )
  const footer = (
    <View style={styles.footer}>
      {IS_WEB && (
        <Pagination
          currentPage={page}
          totalCount={getTotalPagesCount(deck.notesCount, NOTES_PER_PAGE)}
          onPagePress={setPage}
        />
      )}
      {props.children}
    </View>
  )
  return (
    <>
      <AdvancedFlatList<AnySharedDeckExampleNote>
        data={notes}
        contentState={notesContentState}
        slideInActivityIndicatorPosition="belowListHeader"
        ListHeaderComponent={header}
        ListFooterComponent={footer}
        renderItem={({ item }) => (
          <View style={styles.note}>
            <DeckPreviewNoteCell note={item} numberOfCards={LAYERS_SHOWN} />
          </View>
        )}
        onTryAgain={reloadNotes}
      />
      {!IS_WEB_DESKTOP && <DeckPreviewFooter {...mainButton} />}
    </>
  )
}

const createStyles = (context: StyleContext) =>
  StyleSheet.create({
    header: { gap: Spacing.Eight, paddingTop: Spacing.Four, paddingBottom: Spacing.Two },
    column: { ...createColumnStyle(context), gap: Spacing.Six },
    note: { ...createColumnStyle(context), paddingBottom: Spacing.Two },
    footer: { paddingVertical: Spacing.Four },
    error: { marginHorizontal: Spacing.Four },
  })
