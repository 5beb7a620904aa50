import { useLoadCardPresets } from '@core/Components/CardPresets/hooks/useLoadCardPresets'
import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import type { ImportRoutes } from '@core/Components/Import/importSources'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { SlideInActivityIndicator } from '@core/DesignSystem/Loaders/SlideInActivityIndicator'
import type { Deck, DeckId, FolderId } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import { useIsExperimentEnabled } from '@core/Services/Experiments/useIsExperimentEnabled'
import { useDecksLoadingState } from '@core/Store/Decks/hooks/useDecksLoadingState'
import { type ReactNode, useEffect, useRef, useSyncExternalStore } from 'react'
import type { Position } from '../BaseHomeCell/HomeCellAction'
import { DecksSkeleton } from '../DecksView/DecksSkeleton'
import { DecksView } from '../DecksView/DecksView'
import { EmptyPlaceholder } from '../Placeholder/EmptyPlaceholder'
import { ExperimentEmptyPlaceholder } from '../Placeholder/ExperimentEmptyPlaceholder'
import { WebEmptyPlaceholder } from '../Placeholder/WebEmptyPlaceholder'
import { DecksDropzoneView } from '../Uploads/DecksDropzoneView'
import { useIsFirstLoad } from './useIsFirstLoad'

function watchVisibility(onChange: () => void) {
  if (!IS_WEB) return () => {}
  document.addEventListener('visibilitychange', onChange)
  return () => document.removeEventListener('visibilitychange', onChange)
}
const checkIsVisible = () => IS_WEB && document.visibilityState === 'visible'

/** Whether the app's browser tab is the one in front. Phones have other means: there it is always false. */
const useTabActive = (): boolean => useSyncExternalStore(watchVisibility, checkIsVisible, checkIsVisible)

/** Tells for how many seconds the browser tab was away each time it comes back. */
function useOnTabActive(callback: (inactiveSeconds: number) => void) {
  const isActive = useTabActive()
  const inactiveSince = useRef(Date.now())
  const report = useLatestCallback(callback)

  useEffect(() => {
    if (isActive) report((Date.now() - inactiveSince.current) / 1000)
    else inactiveSince.current = Date.now()
  }, [isActive, report])
}

type Props = {
  /** Scrolls with the list. */
  headerComponent?: ReactNode
  /** For people who have no deck yet. */
  placeholderBanner?: ReactNode
  isReordering: boolean
  onRequestNavigateToFolder: (folderId: FolderId) => void
  onRequestNavigateToDeck: (deckId: DeckId) => void
  onRequestMoveDeck: (deck: Deck) => void
  /** The point is that of the folder's menu. */
  onRequestCreateNewDeck: (folderId: FolderId, position?: Position) => void
  /** For people who have no deck yet. */
  showCreateDeckBulletin: () => void
  onRequestLibrary: () => void
  showImportBulletin: () => void
  onRequestGenerateWithAI: () => void
  importRoutes: ImportRoutes
  /** For people whose decks lie in another account. */
  onRestorePress: () => void
  onRequestToggleReorderMode: () => void
}

/** A tab that was away for longer shows what may have changed on other devices. */
const SECONDS_INACTIVE_UNTIL_RELOAD = 900

/** The folders and decks of the home tab, or what stands for them. A deck file can be dropped on all of it. */
export const HomeView = (props: Props) => (
  <DecksDropzoneView>
    <Content {...props} />
  </DecksDropzoneView>
)

function Placeholder(props: Props) {
  const isImportFirst = useIsExperimentEnabled('main_screen_exp1')
  if (isImportFirst && !IS_WEB) {
    return (
      <ExperimentEmptyPlaceholder
        onCreateNewPress={props.showCreateDeckBulletin}
        onGeneratePress={props.onRequestGenerateWithAI}
      />
    )
  }
  return (
    <>
      {props.placeholderBanner}
      {IS_WEB ? (
        <WebEmptyPlaceholder
          onCreateNewPress={props.showCreateDeckBulletin}
          onLibraryPress={props.onRequestLibrary}
          importRoutes={props.importRoutes}
        />
      ) : (
        <EmptyPlaceholder
          onCreateNewPress={props.showCreateDeckBulletin}
          onLibraryPress={props.onRequestLibrary}
          onImportPress={props.showImportBulletin}
          onRestorePress={props.onRestorePress}
        />
      )}
    </>
  )
}

function Content(props: Props) {
  const { headerComponent, isReordering } = props
  const loading = useDecksLoadingState()
  const isFirstLoad = useIsFirstLoad(loading.shouldShowSkeleton)
  useLoadCardPresets()
  useOnTabActive(seconds => {
    if (seconds > SECONDS_INACTIVE_UNTIL_RELOAD) loading.performLoadContent()
  })

  if (isFirstLoad) return <DecksSkeleton />
  if (loading.shouldShowPlaceholder) return <Placeholder {...props} />
  if (loading.contentError) {
    return <LoadingError error={loading.contentError} onTryAgain={loading.performLoadContent} />
  }
  return (
    <DecksView
      headerComponent={
        <>
          {headerComponent}
          <SlideInActivityIndicator isVisible={loading.isContentLoading} />
        </>
      }
      isReorderModeEnabled={isReordering}
      onDeckPress={props.onRequestNavigateToDeck}
      onRequestMoveDeck={props.onRequestMoveDeck}
      onFolderPress={props.onRequestNavigateToFolder}
      onRequestCreateNewDeck={props.onRequestCreateNewDeck}
      onLongPress={props.onRequestToggleReorderMode}
    />
  )
}
