import type { DeckId } from '@core/Models/Deck'
import type { HierarchyDeck } from '@core/Models/Hierarchy'
import { createRandom } from '@core/Testing/createRandom'
import { createTestStore, type TestStore } from '@core/Testing/createTestStore'
import isEqual from 'fast-deep-equal'
import { startTestService, type TestService } from '../../../../service/src/Testing/startTestService'
import { waitUntil } from '../../../../service/src/Testing/waitUntil'
import type { AppState } from '../AppState'
import {
  assignDecksToFolderAction,
  createOrUpdateFolderAction,
  deleteFolderAction,
  loadFoldersAction,
  reorderFoldersAction,
} from '../Folders/FoldersActions'
import { flattenTrees } from './Arrangement/lightHierarchy'
import {
  archiveDeckAction,
  createDeckAction,
  deleteDeckAction,
  loadDeckAction,
  loadDecksAction,
  loadLightHierarchyAction,
  moveDeckAction,
  reorderDecksAction,
  updateDeckAction,
} from './DecksActions'
import { type DecksState, EMPTY_FOLDERS_DATA } from './DecksState'

let service: TestService
let store: TestStore

beforeAll(async () => {
  service = await startTestService()
})
beforeEach(async () => {
  store = await createTestStore({ service })
  await store.signInGuest()
})
afterEach(async () => {
  jest.restoreAllMocks()
  await store.stop()
})
afterAll(() => service.close())

const describePlace = (decks: readonly HierarchyDeck[], known: ReadonlySet<DeckId>): unknown[] =>
  decks.flatMap(({ id, children }) => {
    const nested = describePlace(children, known)
    return known.has(id) ? [{ id, nested }] : nested
  })

type Node = { id: DeckId; children?: Node[] }
const describeTrees = (nodes: readonly Node[]): unknown[] =>
  nodes.map(({ id, children = [] }) => ({ id, nested: describeTrees(children) }))

/** Throws if the lists, the trees and the light tree disagree. */
function checkAgreement({ decks, hierarchy, folders, lightHierarchy }: DecksState) {
  const all = [decks, ...Object.values(folders).map(data => data.decks)].flat()
  const records = new Map(all.map(deck => [deck.id, deck]))
  expect(records.size).toBe(all.length)

  const places = [
    { folderId: null, decks, hierarchy, light: lightHierarchy.decks },
    ...lightHierarchy.folders.map(({ id, decks: light }) => ({
      ...(folders[id] ?? EMPTY_FOLDERS_DATA),
      folderId: id,
      light,
    })),
  ]
  for (const place of places) {
    const known = new Set(records.keys())
    expect(describeTrees(place.hierarchy)).toEqual(describePlace(place.light, known))
    for (const { id, name, isRootDeck } of flattenTrees(place.light).filter(deck => known.has(deck.id))) {
      const deck = place.decks.find(other => other.id === id)
      expect(deck).toMatchObject({ name, isRootDeck, folderId: place.folderId })
    }
  }
}

function createDice(seed: number) {
  const random = createRandom(seed)
  const roll = (limit: number) => Math.floor(random() * limit)
  return { roll, pick: <Item>(items: readonly Item[]): Item | undefined => items[roll(items.length)] }
}

const getAllLightDecks = ({ decks: { lightHierarchy } }: AppState) =>
  flattenTrees([...lightHierarchy.decks, ...lightHierarchy.folders.flatMap(({ decks }) => decks)])

test.each([1, 2, 3, 4, 5])(
  'lists and trees agree after every action, whatever two devices do (%i)',
  async seed => {
    const { roll, pick } = createDice(seed)
    const disagreements: unknown[] = []
    let checked: DecksState | undefined
    const unsubscribe = store.store.subscribe(() => {
      const { decks } = store.getState()
      // Skipped if nothing has changed, since the check is slow.
      if (decks === checked) return
      checked = decks
      try {
        checkAgreement(decks)
      } catch (error) {
        disagreements.push(error)
      }
    })

    const { token } = store.getState().auth
    const onOtherDevice = (method: string, path: string, body?: unknown) =>
      service.request(method, path, { token, body })

    const pickDeckId = () => pick(getAllLightDecks(store.getState()))?.id ?? 0
    const pickFolderId = () => pick(store.getState().decks.lightHierarchy.folders)?.id
    const moves: (() => unknown)[] = [
      () => store.perform(createDeckAction, { name: `Deck ${roll(1000)}` }),
      () => store.perform(createDeckAction, { name: 'Nested', parentId: pickDeckId() }),
      () => store.perform(createDeckAction, { name: 'Filed', folderId: pickFolderId() }),
      () => store.perform(createOrUpdateFolderAction, { name: 'Folder', color: 'red' as const }),
      () => store.perform(moveDeckAction, { deckId: pickDeckId(), newParentId: pickDeckId() }),
      () => store.perform(moveDeckAction, { deckId: pickDeckId(), folderId: pickFolderId() }),
      () => store.perform(moveDeckAction, { deckId: pickDeckId() }),
      () => store.perform(updateDeckAction, { deckId: pickDeckId(), params: { name: `New ${roll(1000)}` } }),
      () => store.perform(deleteDeckAction, { deckId: pickDeckId() }),
      () => store.perform(archiveDeckAction, { deckId: pickDeckId() }),
      () =>
        store.perform(assignDecksToFolderAction, { folderId: pickFolderId() ?? 0, deckIds: [pickDeckId()] }),
      () =>
        roll(4) === 0 &&
        store.perform(deleteFolderAction, { folderId: pickFolderId() ?? 0, isWithDecks: true }),
      () => store.dispatch(loadDecksAction()),
      () => store.dispatch(loadDecksAction({ folderId: pickFolderId() })),
      () => store.perform(loadDeckAction, { deckId: pickDeckId() }),
      () => store.perform(loadLightHierarchyAction, {}),
      () =>
        onOtherDevice('POST', 'decks', { deck: { name: 'Elsewhere', parent_id: pickDeckId() || undefined } }),
      () => onOtherDevice('POST', `decks/move_deck?deck_id=${pickDeckId()}&parent_deck_id=${pickDeckId()}`),
      () => onOtherDevice('POST', `decks/move_deck?deck_id=${pickDeckId()}&folder_id=${pickFolderId()}`),
      () => onOtherDevice('DELETE', `decks/${pickDeckId()}`),
    ]
    for (let turn = 0; turn < 120; turn += 1) {
      const under = [pick(moves)?.(), roll(2) && pick(moves)?.()]
      await Promise.all(under)
    }

    await store.perform(loadLightHierarchyAction, {})
    await store.perform(loadDecksAction, {})
    for (const { id } of store.getState().decks.lightHierarchy.folders) {
      await store.perform(loadDecksAction, { folderId: id })
    }
    unsubscribe()
    expect(disagreements[0]).toBeUndefined()

    const { decks } = store.getState()
    expect(decks.lightHierarchy).toEqual((await onOtherDevice('GET', 'decks/light_collection')).data)
    const outside = (await onOtherDevice('GET', 'decks')).data
    expect(decks.decks).toEqual(outside.decks)
    expect(decks.hierarchy).toEqual(outside.hierarchy)
    for (const { id } of decks.lightHierarchy.folders) {
      const filed = (await onOtherDevice('GET', `decks?folder_id=${id}`)).data
      expect(decks.folders[id]?.decks).toEqual(filed.decks)
      expect(decks.folders[id]?.hierarchy).toEqual(filed.hierarchy)
    }
  },
)

test.each([1, 2, 3])(
  'the home screen ends with what the service has, in whatever order slow answers arrive (%i)',
  async seed => {
    const { roll, pick } = createDice(seed)
    for (const name of ['A', 'B', 'C']) {
      await store.perform(createOrUpdateFolderAction, { name, color: 'red' as const })
      await store.perform(createDeckAction, { name })
    }
    const deckIds = getAllLightDecks(store.getState()).map(({ id }) => id)
    const pause = (longest: number) => new Promise(resolve => setTimeout(resolve, roll(longest)))
    const realFetch = globalThis.fetch
    jest.spyOn(globalThis, 'fetch').mockImplementation(async (...args) => {
      const response = await realFetch(...args)
      await pause(60)
      return response
    })

    const { token } = store.getState().auth
    const load = async (path: string) => (await service.request('GET', path, { token })).data
    const checkIsCurrent = async () => {
      const saved = await Promise.all(['decks/light_collection', 'folders', 'decks'].map(load))
      const { decks, folders } = store.getState()
      return isEqual(
        [decks.lightHierarchy, folders.folders, decks.hierarchy],
        [saved[0], saved[1], saved[2].hierarchy],
      )
    }
    const onComplete = () => undefined
    const moves = [
      () =>
        updateDeckAction({ deckId: pick(deckIds) ?? 0, params: { name: `New ${roll(1000)}` }, onComplete }),
      () => reorderDecksAction({ fromIndex: roll(3), toIndex: roll(3) }),
      () => reorderFoldersAction({ fromIndex: roll(3), toIndex: roll(3) }),
      () => loadDecksAction(),
      () => loadFoldersAction(),
      () => loadLightHierarchyAction(),
    ]
    for (let round = 0; round < 15; round += 1) {
      for (let count = 0; count < 4; count += 1) {
        const move = pick(moves)
        if (move) store.dispatch(move())
        await pause(20)
      }
      await waitUntil(checkIsCurrent)
    }
  },
)
