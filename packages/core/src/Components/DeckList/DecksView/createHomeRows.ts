import type { Folder } from '@core/Models/Folder'
import type { DeckHierarchyRenderable } from '@core/Store/Decks/calculateHierarchyRenderables'

/** A row of the home list. Rows change places only within their type. */
export type HomeRow =
  | { type: 'title'; section: 'Common_Folders' | 'Common_Decks' }
  | { type: 'folder'; folder: Folder }
  /** All deck files that are being uploaded here. */
  | { type: 'uploads' }
  | { type: 'deck'; renderable: DeckHierarchyRenderable }

export function getHomeRowKey(row: HomeRow): string {
  if (row.type === 'title') return row.section
  if (row.type === 'uploads') return row.type
  return row.type === 'folder' ? `f_${row.folder.id}` : `d_${row.renderable.deck.id}`
}

export const getHomeRowSection = ({ type }: HomeRow) => type

type Options = {
  /** True while rows are being reordered. */
  hasTitles: boolean
  hasUploads: boolean
}

/** The folders, then the uploads, then the decks. */
export function createHomeRows(
  folders: readonly Folder[],
  renderables: readonly DeckHierarchyRenderable[],
  { hasTitles, hasUploads }: Options,
): HomeRow[] {
  const createSection = (section: 'Common_Folders' | 'Common_Decks', rows: HomeRow[]): HomeRow[] =>
    hasTitles && rows.length > 0 ? [{ type: 'title', section }, ...rows] : rows
  return [
    ...createSection(
      'Common_Folders',
      folders.map(folder => ({ type: 'folder', folder })),
    ),
    ...(hasUploads ? [{ type: 'uploads' } as const] : []),
    ...createSection(
      'Common_Decks',
      renderables.map(renderable => ({ type: 'deck', renderable })),
    ),
  ]
}
