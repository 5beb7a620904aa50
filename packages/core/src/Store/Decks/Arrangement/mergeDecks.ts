import type { Deck, DeckId, DecksData, DecksHierarchy } from '@core/Models/Deck'
import { DeckState } from '@core/Models/DeckEnums'
import type { HierarchyDeck } from '@core/Models/Hierarchy'
import { keepEqual } from '../../Utils/keepEqual'
import type { DecksState } from '../DecksState'
import { type Arrangement, describeDeck, type Place, readArrangement, writeArrangement } from './Arrangement'
import { indexById } from './indexById'
import { filterOutChildren, flattenTrees } from './lightHierarchy'

type MergeOptions = {
  /** Set if the answer contains all decks of this place: missing ones were removed from it. */
  wholePlace?: Place
  /** Adds unknown trees to the lists. Otherwise only their records are kept. */
  shouldAddTrees?: boolean
}

type ArrivingTree = { tree: HierarchyDeck; place: Place }

const getIds = (decks: readonly HierarchyDeck[]) => new Set(flattenTrees(decks).map(({ id }) => id))

/** The trees of an answer. Decks whose records the answer lacks keep their known data. */
function createTrees(
  hierarchy: DecksHierarchy,
  received: ReadonlyMap<DeckId, Deck>,
  { trees, records }: Arrangement,
): HierarchyDeck[] {
  const known = indexById(flattenTrees([...trees.values()].flat()))
  const describe = (id: DeckId) => {
    const deck = received.get(id)
    const older = records.get(id)
    return deck ? describeDeck(deck) : (known.get(id) ?? (older && describeDeck(older)))
  }
  const create = (nodes: DecksHierarchy): HierarchyDeck[] =>
    nodes.flatMap(({ id, rootDeckId, children = [] }) => {
      const deck = describe(id)
      if (!deck) return create(children)
      return deck.state === DeckState.draft ? [] : [{ ...deck, rootDeckId, children: create(children) }]
    })
  return create(hierarchy)
}

/** Replaces known trees by the new ones, and puts unknown ones first. */
function placeTrees(trees: Arrangement['trees'], arriving: readonly ArrivingTree[], wholePlace?: Place) {
  const arrivingIds = getIds(arriving.map(({ tree }) => tree))
  const places = new Set([...trees.keys(), ...arriving.map(({ place }) => place)])
  return new Map(
    [...places].map(place => {
      const here = indexById(arriving.filter(item => item.place === place).map(({ tree }) => tree))
      if (place === wholePlace) return [place, [...here.values()]]
      const old = trees.get(place) ?? []
      const renewed = old.flatMap(deck => here.get(deck.id) ?? filterOutChildren([deck], arrivingIds))
      const oldIds = new Set(old.map(({ id }) => id))
      return [place, [...[...here.values()].filter(({ id }) => !oldIds.has(id)), ...renewed]]
    }),
  )
}

/** Merges an answer of the service. Each deck keeps a single record, wherever it was before. */
export function mergeDecks(
  state: DecksState,
  { decks, hierarchy }: Pick<DecksData, 'decks' | 'hierarchy'>,
  { wholePlace, shouldAddTrees = wholePlace !== undefined }: MergeOptions = {},
): DecksState {
  const before = readArrangement(state)
  const received = new Map<DeckId, Deck>()
  for (const deck of decks) {
    const old = before.records.get(deck.id)
    if (!received.has(deck.id)) received.set(deck.id, keepEqual(old, deck))
  }

  const idsBefore = getIds([...before.trees.values()].flat())
  const getPlace = (tree: HierarchyDeck): Place => {
    if (wholePlace !== undefined) return wholePlace
    const [deck] = flattenTrees([tree]).flatMap(({ id }) => received.get(id) ?? [])
    return (deck ?? before.records.get(tree.id))?.folderId ?? null
  }
  const arriving = createTrees(hierarchy, received, before)
    .filter(({ id }) => shouldAddTrees || idsBefore.has(id))
    .map(tree => ({ tree, place: getPlace(tree) }))
  const trees = placeTrees(before.trees, arriving, wholePlace)

  const idsAfter = getIds([...trees.values()].flat())
  const kept = [...before.records.values()].filter(({ id, folderId }) => {
    if (received.has(id)) return false
    // Drafts and previewed decks are in no tree, so they cannot have been removed from one.
    return idsAfter.has(id) || (!idsBefore.has(id) && folderId !== wholePlace)
  })
  return writeArrangement(state, { trees, records: indexById([...received.values(), ...kept]) })
}
