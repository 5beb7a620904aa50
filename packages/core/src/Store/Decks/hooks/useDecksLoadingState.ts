import type { FolderId } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { useOnReturn } from '@core/Services/AppReturn/useOnReturn'
import { useOnInternetChange } from '@core/Services/Connectivity/useOnInternetChange'
import { selectIsUploadingDecks, selectIsUploadingDecksInFolder } from '@core/Store/Import/ImportSelectors'
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'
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

/** The copies and cards that a job makes can come into other decks than the one on which it runs. */
function useOnJobEnd(callback: () => void) {
  const jobsCount = useAppSelector(state => selectPollingDecks(state).length)
  const previousCount = useRef(jobsCount)
  useEffect(() => {
    const isJobOver = jobsCount < previousCount.current
    previousCount.current = jobsCount
    if (isJobOver) callback()
  }, [jobsCount, callback])
}

/** In unix seconds, of a deck that is done until then. */
const selectNextDueTime = (state: StoreState, folderId: FolderId | undefined) =>
  selectAllDecks(state).reduce((earliest, deck) => {
    const isListed = (deck.folderId ?? undefined) === folderId
    const time = deck.algorithmType === AlgorithmType.spacedRepetition ? deck.nextCardAppearsAt : null
    return isListed && time !== null ? Math.min(earliest, time) : earliest
  }, Number.POSITIVE_INFINITY)

/** Milliseconds between two looks at the clock: a computer may sleep while a card falls due. */
const PAUSE_BETWEEN_LOOKS = 5000

/** "Completed for today" no longer holds then. */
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
 * Loads the decks of a folder, or the whole home, each time the screen or the app comes to the front, the connection
 * comes back or a card falls due, and tells what the list shows meanwhile.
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
      // The decks that are there already are drawn first: requests would hold them up.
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
    // Beneath another screen it loads when that one closes.
    if (isConnected && navigation.isFocused()) performLoadContent()
  })

  useOnCardDue(folderId, performLoadContent)
  useOnJobEnd(
    useCallback(() => {
      // Those outside folders are loaded with the end of the job.
      if (!isHome) performLoadContent()
    }, [performLoadContent, isHome]),
  )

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
