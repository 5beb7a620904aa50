import type { Deck, DeckId, DecksHierarchy, FolderId } from '@core/Models/Deck'
import type { HierarchyDeck, LightHierarchy } from '@core/Models/Hierarchy'
import { keepEqual } from '../../Utils/keepEqual'
import { keepList } from '../../Utils/keepList'
import { type DecksState, EMPTY_FOLDERS_DATA, type FolderData } from '../DecksState'

/** A folder, or null for the decks outside folders. */
export type Place = FolderId | null

/**
 * The position and the record of each deck: the single source for the lists, the trees and the light tree in the state.
 * Rules change an arrangement, and `writeArrangement` updates all three from it.
 */
export type Arrangement = {
  trees: Map<Place, HierarchyDeck[]>
  /** One for each deck, the latest first. */
  records: Map<DeckId, Deck>
}

export const describeDeck = (deck: Deck): Omit<HierarchyDeck, 'children' | 'rootDeckId'> => ({
  id: deck.id,
  name: deck.name,
  state: deck.state,
  collaboration: deck.collaboration,
  algorithmPreset: deck.algorithmPreset,
  algorithmType: deck.algorithmType,
  isRootDeck: deck.isRootDeck,
})

const getFolderEntries = ({ folders }: Pick<DecksState, 'folders'>): [FolderId, FolderData][] =>
  Object.entries(folders).map(([id, data]) => [Number(id), data])

export function readArrangement(state: DecksState): Arrangement {
  const folderEntries = getFolderEntries(state)
  const records = new Map<DeckId, Deck>()
  for (const deck of [state, ...folderEntries.map(([, data]) => data)].flatMap(({ decks }) => decks)) {
    if (!records.has(deck.id)) records.set(deck.id, deck)
  }

  const trees = readLightTrees(state.lightHierarchy)
  const restoreTrees = (hierarchy: DecksHierarchy): HierarchyDeck[] =>
    hierarchy.flatMap(({ id, children = [], rootDeckId }) => {
      const deck = records.get(id)
      return deck ? { ...describeDeck(deck), rootDeckId, children: restoreTrees(children) } : []
    })
  // A folder may open before the light tree contains it.
  for (const [id, data] of folderEntries) if (!trees.has(id)) trees.set(id, restoreTrees(data.hierarchy))
  return { trees, records }
}

export const readLightTrees = ({ decks, folders }: LightHierarchy) =>
  new Map<Place, HierarchyDeck[]>([
    [null, decks],
    ...folders.map(folder => [folder.id, folder.decks] as const),
  ])

/** Sets the fields that depend on a deck's position in its tree. */
function markRoots(decks: HierarchyDeck[], treeId?: DeckId): HierarchyDeck[] {
  const isRootDeck = treeId === undefined
  const marked = decks.map(deck => {
    const rootDeckId = treeId ?? deck.id
    const children = markRoots(deck.children, rootDeckId)
    const isSettled = deck.isRootDeck === isRootDeck && deck.rootDeckId === rootDeckId
    return isSettled && children === deck.children ? deck : { ...deck, isRootDeck, rootDeckId, children }
  })
  return keepList(decks, marked)
}

/** A deck without a loaded record gets no row; its nested decks take its place. */
const createHierarchy = (
  decks: readonly HierarchyDeck[],
  records: ReadonlyMap<DeckId, Deck>,
): DecksHierarchy =>
  decks.flatMap(({ id, rootDeckId, children }) => {
    const nested = createHierarchy(children, records)
    return records.has(id) ? [{ id, rootDeckId: rootDeckId ?? id, children: nested }] : nested
  })

/** Groups the records by place, with the fields that depend on their position. */
function groupRecords({ trees, records }: Arrangement) {
  const spots = new Map<DeckId, Pick<Deck, 'folderId' | 'isRootDeck'>>()
  const visit = (decks: readonly HierarchyDeck[], folderId: Place) => {
    for (const { id, isRootDeck, children } of decks) {
      spots.set(id, { folderId, isRootDeck })
      visit(children, folderId)
    }
  }
  for (const [place, decks] of trees) visit(decks, place)

  const lists = new Map<Place, Deck[]>()
  for (const deck of records.values()) {
    const { folderId, isRootDeck } = spots.get(deck.id) ?? deck
    const isSettled = folderId === deck.folderId && isRootDeck === deck.isRootDeck
    const list = lists.get(folderId) ?? []
    list.push(isSettled ? deck : { ...deck, folderId, isRootDeck })
    lists.set(folderId, list)
  }
  return lists
}

const checkIsSameHierarchy = (old: DecksHierarchy, hierarchy: DecksHierarchy): boolean =>
  old.length === hierarchy.length &&
  old.every((node, index) => {
    const { id, rootDeckId, children = [] } = hierarchy[index] ?? node
    return (
      id === node.id && rootDeckId === node.rootDeckId && checkIsSameHierarchy(node.children ?? [], children)
    )
  })

export function writeArrangement(state: DecksState, { trees, records }: Arrangement): DecksState {
  const marked = new Map([...trees].map(([place, decks]) => [place, markRoots(decks)]))
  const lists = groupRecords({ trees: marked, records })

  const write = <Data extends FolderData>(data: Data, place: Place): Data => {
    const decks = keepList(data.decks, lists.get(place) ?? [])
    const hierarchy = createHierarchy(marked.get(place) ?? [], records)
    if (!checkIsSameHierarchy(data.hierarchy, hierarchy)) return { ...data, decks, hierarchy }
    return decks === data.decks ? data : { ...data, decks }
  }
  const folderIds = new Set([...Object.keys(state.folders).map(Number), ...lists.keys()])
  const folders = [...folderIds].flatMap(id =>
    id === null ? [] : [[id, write(state.folders[id] ?? EMPTY_FOLDERS_DATA, id)] as const],
  )
  const { lightHierarchy } = state
  return {
    ...write(state, null),
    folders: keepEqual(state.folders, Object.fromEntries(folders)),
    lightHierarchy: keepEqual(lightHierarchy, {
      decks: marked.get(null) ?? [],
      folders: lightHierarchy.folders.map(folder => ({ ...folder, decks: marked.get(folder.id) ?? [] })),
    }),
  }
}
