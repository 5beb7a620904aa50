import { DecksSkeleton } from '@core/Components/DeckList/DecksView/DecksSkeleton'
import { DecksView } from '@core/Components/DeckList/DecksView/DecksView'
import { DecksDropzoneView } from '@core/Components/DeckList/Uploads/DecksDropzoneView'
import { SlideInActivityIndicator } from '@core/DesignSystem/Loaders/SlideInActivityIndicator'
import type { Deck, DeckId } from '@core/Models/Deck'
import type { Folder } from '@core/Models/Folder'
import { useIsInternetConnected } from '@core/Services/Connectivity/useIsInternetConnected'
import { useDecksLoadingState } from '@core/Store/Decks/hooks/useDecksLoadingState'
import { EmptyFolderView } from './EmptyFolderView'
import { FolderError } from './FolderError'

type Props = {
  folder: Folder
  onRequestAddDeck: () => void
  onRequestMoveDeck: (deck: Deck) => void
  onRequestNavigateToDeck: (deckId: DeckId) => void
  /** Called when the folder was deleted on another device. */
  onLeave: () => void
}

/** The decks of a folder, or its placeholders. The user can drop a deck file anywhere on it. */
export const FolderView = (props: Props) => (
  <DecksDropzoneView folderId={props.folder.id}>
    <Content {...props} />
  </DecksDropzoneView>
)

function Content(props: Props) {
  const { folder } = props
  const loading = useDecksLoadingState(folder.id)
  const isConnected = useIsInternetConnected()

  const error = loading.contentError
  if (error || (!isConnected && loading.isContentEmpty)) {
    return <FolderError error={error} onTryAgain={loading.performLoadContent} onLeave={props.onLeave} />
  }
  if (loading.shouldShowPlaceholder) {
    return <EmptyFolderView folder={folder} onAddDeckPress={props.onRequestAddDeck} />
  }
  if (loading.shouldShowSkeleton) return <DecksSkeleton />
  return (
    <DecksView
      folder={folder}
      headerComponent={
        <SlideInActivityIndicator isVisible={loading.isContentLoading && loading.isContentEmpty} />
      }
      onDeckPress={props.onRequestNavigateToDeck}
      onRequestMoveDeck={props.onRequestMoveDeck}
    />
  )
}
