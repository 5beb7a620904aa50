import type { BuilderPreviewCard } from '@core/Models/Card'
import type { Note } from '@core/Models/Note'
import type { ContentState } from '@core/Store/Utils/ContentState'

/** A card that is loading or has failed to load. */
export type EmptyCardItem = { libraryNoteId: Note['id']; contentState: ContentState }

export type PreviewItem = BuilderPreviewCard | EmptyCardItem

export const isEmptyCardItem = (item: PreviewItem): item is EmptyCardItem => 'contentState' in item
