import type { Deck } from '@core/Models/Deck'
import type { ContentState } from '@core/Store/Utils/ContentState'
import { EmptyNotesFilter } from './EmptyNotesFilter'
import { OfflineFooter } from './OfflineFooter'
import { UnfinishedList } from './UnfinishedList'

type Props = {
  deck: Deck
  /** On a phone. */
  isOffline: boolean
  isFilteredOut: boolean
  contentState: ContentState
  hasNotes: boolean
  onResetFiltersPress: () => void
  onTryAgain: () => void
}

/** Says why there are no notes, or not all. */
export function NotesListFooter({ contentState, ...props }: Props) {
  if (props.isOffline) return <OfflineFooter deck={props.deck} onTryAgain={props.onTryAgain} />
  if (contentState.state === 'failed' && props.hasNotes) {
    return <UnfinishedList error={contentState.error} onTryAgain={props.onTryAgain} />
  }
  if (contentState.state === 'success' && props.isFilteredOut) {
    return <EmptyNotesFilter onResetFiltersPress={props.onResetFiltersPress} />
  }
  return null
}
