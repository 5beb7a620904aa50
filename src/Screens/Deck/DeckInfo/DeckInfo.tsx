import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { useSearchInNavigation } from '@app/App/Navigation/useSearchInNavigation'
import { useNoteEditor } from '@app/Screens/Notes/useNoteEditor'
import { General } from '@core/Components/Deck/General/General'
import { NotesList } from '@core/Components/Deck/NotesList/NotesList'
import { useChangeSearchQuery } from '@core/Components/Deck/NotesList/Paging/useChangeSearchQuery'
import { useNotesListStore, useNotesListStoreApi } from '@core/Components/Deck/NotesList/Store/NotesListStore'
import { selectIsSelectionActive } from '@core/Components/Deck/NotesList/Store/notesListSelectors'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useIsUserGuest } from '@core/Store/Auth/hooks/useIsUserGuest'
import { useRootDeck } from '@core/Store/Decks/hooks/useRootDeck'
import { selectNotesSearchContentState } from '@core/Store/Notes/NotesSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useCallback, useEffect } from 'react'
import { DeckHeaderButtons } from './DeckHeaderButtons'
import { useAddCard } from './useAddCard'
import { useDeckAnalytics } from './useDeckAnalytics'
import { useShareDeck } from './useShareDeck'
import { useStudyDeck } from './useStudyDeck'

/** A loaded deck, with the links to its other screens. */
export function DeckInfo({ deck, reloadDeck }: { deck: Deck; reloadDeck: () => void }) {
  const { isLoadingLearningData, studyDeck } = useStudyDeck(deck, reloadDeck)
  const navigation = useHomeNavigation()
  const rootDeck = useRootDeck(deck)
  const addCard = useAddCard(deck)
  const { editNote, dialog } = useNoteEditor(deck)
  useDeckAnalytics(deck)

  const isSelecting = useNotesListStore(selectIsSelectionActive)
  const openSettings = useLatestCallback(() => navigation.navigate('DeckSettings', { deckId: deck.id }))
  const shareDeck = useShareDeck(deck)
  const isEmpty = deck.totalCardsCount === 0
  // In browsers the search field is above the notes.
  const hasSearch = !IS_WEB && !isEmpty
  const changeSearchQuery = useChangeSearchQuery(deck.id)
  const { isSearchVisible, hideSearch } = useSearchInNavigation({
    headerRight: useCallback(
      showSearch => (
        <DeckHeaderButtons
          hasSearch={hasSearch}
          isSearchDisabled={isSelecting}
          onSearchPress={showSearch}
          onSharePress={shareDeck}
          onMorePress={openSettings}
        />
      ),
      [hasSearch, isSelecting, shareDeck, openSettings],
    ),
    placeholder: CoreI18n.t('DeckInfo_Cards_SearchPlaceholder'),
    searchContentState: useAppSelector(selectNotesSearchContentState),
    isDisabled: isSelecting,
    onUpdateSearchQuery: changeSearchQuery,
    onCancel: useNotesListStoreApi().getState().resetSelectedNotes,
  })
  // Closes the search when the deck's last card is deleted, since its field would stay and hide new cards.
  useEffect(() => {
    if (!isEmpty) return
    hideSearch()
    changeSearchQuery('')
  }, [isEmpty, hideSearch, changeSearchQuery])

  const isGuest = useIsUserGuest()
  const suggestPublishing = () => {
    if (isGuest) navigation.navigate('GetStarted', { returnTo: `/decks/${deck.id}/publish` })
    else navigation.push('DeckPublishSettings', { deckId: deck.id, placement: 'promo_banner' })
  }

  const generateWithAI = () => {
    AppAnalytics.getInstance().logEvent('view_ai_generation_page', {
      tab: 'custom_prompt',
      from: 'empty_deck',
    })
    navigation.navigate('AICardsGeneration', { deckId: deck.id })
  }

  return (
    <>
      <NotesList
        deck={deck}
        header={
          <General
            deck={deck}
            isLoadingLearningData={isLoadingLearningData}
            onRequestLearn={studyDeck}
            onRequestPublishDeck={suggestPublishing}
            onRootDeckNamePress={() => rootDeck && navigation.push('DeckInfo', { deckId: rootDeck.id })}
          />
        }
        isSearchVisible={isSearchVisible}
        onRequestOpenAddNote={addCard}
        onRequestGenerateWithAI={generateWithAI}
        onRequestEditNote={editNote}
      />
      {dialog}
    </>
  )
}
