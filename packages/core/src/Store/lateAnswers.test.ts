import type { DeckId, FolderId } from '@core/Models/Deck'
import { AlgorithmPreset, AlgorithmType, DeckCollaborationRole } from '@core/Models/DeckEnums'
import { SocialAccountProvider } from '@core/Models/User'
import { createTestStore, type TestStore } from '@core/Testing/createTestStore'
import { createTestStudent } from '../../../service/src/Testing/createTestStudent'
import { startTestService, type TestService } from '../../../service/src/Testing/startTestService'
import { updateAlgorithmSettingsAction } from './Algorithm/AlgorithmActions'
import type { AppState } from './AppState'
import {
  disconnectSocialProviderAction,
  loadConnectedSocialProvidersAction,
  updateUserAction,
} from './Auth/AuthActions'
import {
  addSharedDeckAction,
  getCollaboratorsAction,
  updateCollaboratorRoleAction,
} from './DeckSharing/DeckSharingActions'
import { selectDeckCollaborators } from './DeckSharing/DeckSharingSelectors'
import { createDeckAction, loadDecksAction, updateDeckAction } from './Decks/DecksActions'
import { selectDeck } from './Decks/DecksSelectors'
import { createOrUpdateFolderAction, deleteFolderAction, loadFolderAction } from './Folders/FoldersActions'

let service: TestService
let store: TestStore
let shared: { id: DeckId; sharingToken: string }
let deckId: DeckId
let folderId: FolderId

beforeAll(async () => {
  service = await startTestService()
  store = await createTestStore({ service })
  await store.signInGuest()

  const friend = await createTestStudent(service, Date.now() / 1000)
  const share = { deck: { sharing_enabled: true } }
  const { decks } = await friend.send('PUT', `decks/${await friend.createDeck('Shared')}`, share)
  shared = decks[0]

  deckId = (await store.perform(createDeckAction, { name: 'Own' })).data?.id ?? 0
  await store.perform(updateDeckAction, { deckId, params: { sharing_enabled: true } })
  const { sharingToken } = selectDeck(deckId)(store.getState()) ?? {}
  await friend.send('POST', 'deck_collaborators', { user_id: friend.id, sharing_token: sharingToken })
  await store.perform(getCollaboratorsAction, { deckId })
  folderId =
    (await store.perform(createOrUpdateFolderAction, { name: 'Folder', color: 'red' as const })).data?.id ?? 0
  const link = service.db.prepare('INSERT INTO linked_providers VALUES (?, ?, ?, 0, 0)')
  for (const provider of ['apple', 'google'])
    link.run(provider, 'ada', Number(store.getState().auth.user?.id))
})
afterEach(() => jest.restoreAllMocks())
afterAll(async () => {
  await store.stop()
  await service.close()
})

/** Keeps back the answer to the first request to this address until it is released. */
function holdAnswer(address: RegExp) {
  const arrived = Promise.withResolvers<void>()
  const released = Promise.withResolvers<void>()
  const realFetch = globalThis.fetch
  let isHeld = false
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (...args) => {
    if (isHeld || !address.test(String(args[0]))) return realFetch(...args)
    isHeld = true
    const response = await realFetch(...args)
    arrived.resolve()
    await released.promise
    return response
  })
  return { arrived: arrived.promise, release: released.resolve }
}

const getMember = (state: AppState) => selectDeckCollaborators(deckId)(state)[1]
const algorithmSettings = {
  algorithmPreset: AlgorithmPreset.custom,
  algorithmType: AlgorithmType.spacedRepetition,
  stepsInMinutes: '1 10',
  easyBonusPercent: 130,
  intervalModifierPercent: 100,
  maxIntervalMinutes: 525_600,
}

type Case = [
  string,
  address: RegExp,
  load: () => Promise<unknown>,
  change: () => Promise<unknown>,
  read: (state: AppState) => unknown,
  expected: unknown,
]

test.each<Case>([
  [
    'a joined deck',
    /decks$/,
    () => store.perform(loadDecksAction, {}),
    () => store.perform(addSharedDeckAction, { token: shared.sharingToken }),
    state => selectDeck(shared.id)(state)?.name,
    'Shared',
  ],
  [
    'an algorithm',
    /decks$/,
    () => store.perform(loadDecksAction, {}),
    () => store.perform(updateAlgorithmSettingsAction, { deckId, algorithmSettings }),
    state => selectDeck(deckId)(state)?.algorithmPreset,
    'custom',
  ],
  [
    "a member's role",
    /deck_collaborators/,
    () => store.perform(getCollaboratorsAction, { deckId }),
    () =>
      store.perform(updateCollaboratorRoleAction, {
        deckId,
        collaboratorId: getMember(store.getState())?.id ?? 0,
        role: DeckCollaborationRole.editor,
      }),
    state => getMember(state)?.role,
    'editor',
  ],
  [
    'a way to sign in that was disconnected',
    /auth_providers$/,
    () => {
      store.dispatch(loadConnectedSocialProvidersAction())
      return store.waitUntil(({ auth }) => Boolean(auth.connectedSocialProviders?.length))
    },
    () => store.perform(disconnectSocialProviderAction, { provider: SocialAccountProvider.Google }),
    state => state.auth.connectedSocialProviders,
    ['apple'],
  ],
  [
    'a profile',
    /users/,
    () => store.perform(updateUserAction, { params: { idfa: 'device' }, silent: true }),
    () => store.perform(updateUserAction, { params: { about: 'New' } }),
    state => state.auth.user?.about,
    'New',
  ],
  [
    'a deleted folder',
    /folders/,
    () => store.perform(loadFolderAction, { folderId }),
    () => store.perform(deleteFolderAction, { folderId, isWithDecks: false }),
    state => state.folders.folders,
    [],
  ],
])(
  '%s stays as the user has left it when the answer to an earlier request comes late',
  async (_, address, load, change, read, expected) => {
    const { arrived, release } = holdAnswer(address)
    const loading = load()
    await arrived
    const changing = change()
    // Changes of decks wait for the answer, others are done before it comes.
    await Promise.race([changing, new Promise(resolve => setTimeout(resolve, 300))])
    release()
    await Promise.all([loading, changing])
    expect(read(store.getState())).toEqual(expected)
  },
)
