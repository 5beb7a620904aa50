import type { Deck, DeckId } from '@core/Models/Deck'
import type { HierarchyDeck, LightHierarchy } from '@core/Models/Hierarchy'
import isEqual from 'fast-deep-equal'
import type { DecksState } from '../DecksState'
import { type Arrangement, readArrangement, readLightTrees, writeArrangement } from './Arrangement'
import { flattenTrees } from './lightHierarchy'

/** Moves and sorts: the lists and trees follow the light tree. */
export function rearrangeDecks(
  state: DecksState,
  change: (lightHierarchy: LightHierarchy) => LightHierarchy,
): DecksState {
  const { trees, records } = readArrangement(state)
  const lightHierarchy = change(state.lightHierarchy)
  return writeArrangement(
    { ...state, lightHierarchy },
    { trees: new Map([...trees, ...readLightTrees(lightHierarchy)]), records },
  )
}

/** What the light tree tells of a deck. One that is studied in another way now has to be loaded anew. */
function renewRecord(deck: Deck, node: HierarchyDeck): Deck {
  const { name, state, collaboration } = node
  const algorithmPreset =
    node.algorithmType === deck.algorithmType ? node.algorithmPreset : deck.algorithmPreset
  const renewed = { ...deck, name, state, collaboration, algorithmPreset }
  return isEqual(deck, renewed) ? deck : renewed
}

/** The service's whole tree: what it lacks is gone, and what lies elsewhere in it is moved there. */
export function receiveLightHierarchy(state: DecksState, lightHierarchy: LightHierarchy): DecksState {
  const before = readArrangement(state)
  const trees: Arrangement['trees'] = readLightTrees(lightHierarchy)
  const idsBefore = new Set(flattenTrees([...before.trees.values()].flat()).map(({ id }) => id))
  const decks = new Map(flattenTrees([...trees.values()].flat()).map(deck => [deck.id, deck]))

  const records = [...before.records].flatMap<[DeckId, Deck]>(([id, record]) => {
    const deck = decks.get(id)
    if (deck) return [[id, renewRecord(record, deck)]]
    return idsBefore.has(id) ? [] : [[id, record]]
  })
  const folders = Object.entries(state.folders).filter(([id]) => trees.has(Number(id)))
  return writeArrangement(
    { ...state, lightHierarchy, folders: Object.fromEntries(folders) },
    { trees, records: new Map(records) },
  )
}
