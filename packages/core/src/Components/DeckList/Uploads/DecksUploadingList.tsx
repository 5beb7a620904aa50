import type { FolderId } from '@core/Models/Deck'
import { selectUploadingDecks } from '@core/Store/Import/ImportSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { DeckUploadingCell } from './DeckUploadingCell'

/** The deck files that are uploading into a folder, or to the decks outside folders. */
export function DecksUploadingList({ folderId }: { folderId?: FolderId }) {
  const uploads = useAppSelector(selectUploadingDecks).filter(upload => upload.folderId === folderId)
  return uploads.map(upload => <DeckUploadingCell key={upload.jobId} {...upload} />)
}
