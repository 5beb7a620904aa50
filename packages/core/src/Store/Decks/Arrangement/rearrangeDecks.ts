import type { Deck } from '@core/Models/Deck'
import type { HierarchyDeck, LightHierarchy } from '@core/Models/Hierarchy'
import isEqual from 'fast-deep-equal'
import type { DecksState } from '../DecksState'
import { readArrangement, readLightTrees, writeArrangement } from './Arrangement'
import { indexById } from './indexById'
import { flattenTrees } from './lightHierarchy'

/** After moving or sorting in the light tree, applies its order to the lists and trees. */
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

/** Updates a record from the light tree. With a new algorithm the deck must be loaded again. */
function renewRecord(deck: Deck, node: HierarchyDeck): Deck {
  const { name, state, collaboration } = node
  const algorithmPreset =
    node.algorithmType === deck.algorithmType ? node.algorithmPreset : deck.algorithmPreset
  const isSame =
    name === deck.name &&
    state === deck.state &&
    algorithmPreset === deck.algorithmPreset &&
    isEqual(collaboration, deck.collaboration)
  return isSame ? deck : { ...deck, name, state, collaboration, algorithmPreset }
}

/** Applies the service's whole tree: removes missing decks and moves the others to their new places. */
export function receiveLightHierarchy(state: DecksState, lightHierarchy: LightHierarchy): DecksState {
  if (isEqual(lightHierarchy, state.lightHierarchy)) return state
  const before = readArrangement(state)
  const trees = readLightTrees(lightHierarchy)
  const idsBefore = new Set(flattenTrees([...before.trees.values()].flat()).map(({ id }) => id))
  const decks = indexById(flattenTrees([...trees.values()].flat()))

  const records = [...before.records.values()].flatMap(record => {
    const deck = decks.get(record.id)
    if (deck) return renewRecord(record, deck)
    return idsBefore.has(record.id) ? [] : record
  })
  const folders = Object.entries(state.folders).filter(([id]) => trees.has(Number(id)))
  return writeArrangement(
    { ...state, lightHierarchy, folders: Object.fromEntries(folders) },
    { trees, records: indexById(records) },
  )
}
