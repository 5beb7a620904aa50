import type { FolderId } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { useOnReturn } from '@core/Services/AppReturn/useOnReturn'
import { useOnInternetChange } from '@core/Services/Connectivity/useOnInternetChange'
import { selectIsUploadingDecks, selectIsUploadingDecksInFolder } from '@core/Store/Import/ImportSelectors'
import { useOnLaterChange } from '@core/Utils/useOnLaterChange'
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import type { AppState as StoreState } from '../../AppState'
import { selectFoldersContentState } from '../../Folders/FoldersSelectors'
import { useLightHierarchy } from '../../Folders/hooks/useLightHierarchy'
import { useLoadFolders } from '../../Folders/hooks/useLoadFolders'
import type { ContentState } from '../../Utils/ContentState'
import { useAppSelector } from '../../Utils/useAppSelector'
import {
  selectAllDecks,
  selectDecksContentState,
  selectFolderNumberOfDecks,
  selectHasDecksEverBeenLoaded,
  selectHasFolderDecksEverBeenLoaded,
  selectNumberOfDecks,
  selectPollingDecks,
} from '../DecksSelectors'
import { useLoadDecks } from './useLoadDecks'

const getError = ({ state, error }: ContentState) => (state === 'failed' ? error : undefined)

const selectHasDecks = (state: StoreState, folderId: FolderId | undefined) =>
  folderId === undefined
    ? selectNumberOfDecks(state) > 0 || selectIsUploadingDecks(state)
    : selectFolderNumberOfDecks(folderId)(state) > 0 || selectIsUploadingDecksInFolder(state, folderId)

const selectHasEverBeenLoaded = (state: StoreState, folderId: FolderId | undefined) =>
  folderId === undefined
    ? selectHasDecksEverBeenLoaded(state)
    : selectHasFolderDecksEverBeenLoaded(folderId)(state)

/** When the next card of a finished deck is due, in unix seconds. */
const selectNextDueTime = (state: StoreState, folderId: FolderId | undefined) =>
  selectAllDecks(state).reduce((earliest, deck) => {
    const isListed = (deck.folderId ?? undefined) === folderId
    const time = deck.algorithmType === AlgorithmType.spacedRepetition ? deck.nextCardAppearsAt : null
    return isListed && time !== null ? Math.min(earliest, time) : earliest
  }, Number.POSITIVE_INFINITY)

/** Milliseconds between two checks, instead of one long timer: a computer may sleep while a card becomes due. */
const PAUSE_BETWEEN_LOOKS = 5000

/** Calls back when a card is due and "Completed for today" is no longer true. */
function useOnCardDue(folderId: FolderId | undefined, callback: () => void) {
  const dueAt = useAppSelector(state => selectNextDueTime(state, folderId))
  useFocusEffect(
    useCallback(() => {
      const timer = setInterval(() => {
        if (Date.now() < dueAt * 1000) return
        clearInterval(timer)
        callback()
      }, PAUSE_BETWEEN_LOOKS)
      return () => clearInterval(timer)
    }, [dueAt, callback]),
  )
}

/**
 * Loads the decks of a folder or of the whole home screen: whenever the screen or the app comes to the front, the
 * connection returns or a card is due. Returns the loading state of the list.
 */
export function useDecksLoadingState(folderId?: FolderId) {
  const isHome = folderId === undefined
  const decksState = useAppSelector(selectDecksContentState)
  const foldersState = useAppSelector(selectFoldersContentState)
  const hasDecks = useAppSelector(state => selectHasDecks(state, folderId))
  const hasEverBeenLoaded = useAppSelector(state => selectHasEverBeenLoaded(state, folderId))
  const { lightHierarchy, loadHierarchy } = useLightHierarchy()
  const { loadDecks } = useLoadDecks(folderId)
  const { loadFolders } = useLoadFolders()
  const [isLoadedSinceForeground, setIsLoadedSinceForeground] = useState(false)

  const performLoadContent = useCallback(() => {
    loadHierarchy()
    loadDecks(error => {
      if (!error) setIsLoadedSinceForeground(true)
    })
    if (isHome) loadFolders()
  }, [loadHierarchy, loadDecks, loadFolders, isHome])

  useFocusEffect(
    useCallback(() => {
      // Renders the existing decks first, which requests would delay.
      let timer: ReturnType<typeof setTimeout> | undefined
      const frame = requestAnimationFrame(() => {
        timer = setTimeout(performLoadContent)
      })
      return () => {
        cancelAnimationFrame(frame)
        clearTimeout(timer)
      }
    }, [performLoadContent]),
  )
  useOnReturn(() => {
    setIsLoadedSinceForeground(false)
    performLoadContent()
  })
  const navigation = useNavigation()
  useOnInternetChange(isConnected => {
    // If another screen is in front, the decks load when it closes.
    if (isConnected && navigation.isFocused()) performLoadContent()
  })

  useOnCardDue(folderId, performLoadContent)
  const jobsCount = useAppSelector(state => selectPollingDecks(state).length)
  // A job may also have added copies or cards outside its own deck. Its end reloads only the decks outside folders.
  useOnLaterChange(jobsCount, (count, formerCount) => {
    if (!isHome && count < formerCount) performLoadContent()
  })

  const isLoading = decksState.state === 'loading'
  const isContentEmpty = !hasDecks && !(isHome && lightHierarchy.folders.length > 0)
  const isHomeLoading =
    !isLoadedSinceForeground && (isLoading || foldersState.state === 'loading') && isContentEmpty
  const error = getError(decksState) ?? (isHome ? getError(foldersState) : undefined)
  return {
    isContentEmpty,
    isContentLoading: isHome ? isHomeLoading : isLoading,
    shouldShowSkeleton: !hasEverBeenLoaded && isLoading,
    shouldShowPlaceholder: isLoadedSinceForeground && !error && isContentEmpty,
    contentError: isContentEmpty ? error : undefined,
    performLoadContent,
  }
}
