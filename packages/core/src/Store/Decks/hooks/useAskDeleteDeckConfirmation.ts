import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { buildBaseDeckAnalyticsData, buildDeckAppliedRichTools } from '@core/Services/Analytics/deckAnalytics'
import type { AppState } from '@core/Store/AppState'
import { removeSharedDeckAction } from '@core/Store/DeckSharing/DeckSharingActions'
import { selectFolders } from '@core/Store/Folders/FoldersSelectors'
import { selectLibraryDeck } from '@core/Store/Library/LibrarySelectors'
import { selectNotes } from '@core/Store/Notes/NotesSelectors'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useStore } from 'react-redux'
import { findLightDeck, flattenTrees } from '../Arrangement/lightHierarchy'
import { deleteDeckAction, loadLightHierarchyAction } from '../DecksActions'
import { selectLightHierarchy } from '../DecksSelectors'
import { checkDeckPermission } from '../Rules/checkDeckPermission'
import { checkIsOwnedDeck } from '../Rules/checkIsOwnedDeck'
import { getLearnDeckType } from '../Rules/getLearnDeckType'
import { getNoteRichTools } from '../Rules/getNoteRichTools'

/** Deletes a deck without asking; one that belongs to somebody else only leaves the user's decks. */
function usePerformDeleteDeck(placement: string) {
  const dispatch = useAppDispatch()
  const store = useStore<AppState>()

  return (deck: Deck, onDeleted?: () => void) => {
    // Read before the deck is gone, and with it its notes.
    const state = store.getState()
    const richTools = buildDeckAppliedRichTools(selectNotes(deck.id)(state), getNoteRichTools)
    const libraryDeck = selectLibraryDeck(deck.clonedFromId ?? undefined)(state)
    const analyticsData = {
      placement,
      name: deck.name,
      category: libraryDeck?.category ?? undefined,
      deck_type: getLearnDeckType(deck),
      deck_id: deck.id,
      ...buildBaseDeckAnalyticsData(deck, selectFolders(state), richTools),
    }
    const onComplete = (error?: Error) => {
      if (error) return Alert.showError(error)
      AppAnalytics.getInstance().logEvent('deck_deleted', analyticsData)
      onDeleted?.()
    }
    const isDeletable = checkDeckPermission(deck, 'delete_deck')
    dispatch((isDeletable ? deleteDeckAction : removeSharedDeckAction)({ deckId: deck.id, onComplete }))
  }
}

function getBody(deck: Deck): string {
  if (!checkIsOwnedDeck(deck)) return CoreI18n.t('Alerts_DeleteNotOwnedSharedDeck_Body')
  const peopleCount = deck.collaboration.count
  if (peopleCount > 0) return CoreI18n.t('Alerts_DeleteOwnedSharedDeck_Body', { peopleCount })
  return CoreI18n.t(deck.publicDeck ? 'Alerts_Delete_HasPublishedDeck_body' : 'Decks_Delete_body')
}

/** More would push out of sight what the question says of the people who lose the deck. */
const MAX_NESTED_NAMES = 5

const listNested = (state: AppState, deck: Deck) =>
  flattenTrees(findLightDeck(selectLightHierarchy(state), deck.id)?.children ?? [])

/** The deck and those in it, which go along: a swiped row no longer shows its name. */
function listNames(state: AppState, deck: Deck): string {
  const nested = listNested(state, deck).map(({ name }) => name)
  if (!nested.length) return deck.name
  const shown = nested.length > MAX_NESTED_NAMES ? [...nested.slice(0, MAX_NESTED_NAMES), '…'] : nested
  return `${deck.name} (${shown.join(', ')})`
}

/** Asks before a deck is deleted, and says what goes and who else loses it. */
export function useAskDeleteDeckConfirmation(placement: string) {
  const deleteDeck = usePerformDeleteDeck(placement)
  const store = useStore<AppState>()
  const dispatch = useAppDispatch()

  return function ask(deck: Deck, onDeleted?: () => void) {
    const named = new Set(listNested(store.getState(), deck).map(({ id }) => id))
    // Another device may have put a deck into this one since the list was loaded. It must not go unasked.
    dispatch(loadLightHierarchyAction())
    const submit = () => {
      const isAllNamed = listNested(store.getState(), deck).every(({ id }) => named.has(id))
      if (isAllNamed) deleteDeck(deck, onDeleted)
      else ask(deck, onDeleted)
    }
    Alert.confirmDestructive({
      title: CoreI18n.t('Decks_Delete_title'),
      body: `${listNames(store.getState(), deck)}\n\n${getBody(deck)}`,
      submit: { title: CoreI18n.t('Common_Delete'), onPress: submit },
    })
  }
}
