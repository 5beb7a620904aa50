import { APIStorage } from '@core/API/APIStorage'
import { TokenStorage } from '@core/API/TokenStorage'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { buildUser } from '@core/Testing/Builders/buildUser'
import { createTestToken } from '@core/Testing/createTestToken'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { startStubService } from '@core/Testing/startStubService'
import { act, waitFor } from '@testing-library/react-native'
import { useOwnSocialLinks } from './useOwnSocialLinks'

const createLink = (id: number) => ({
  id,
  displayName: null,
  provider: 'website',
  publicLink: `https://example.com/${id}`,
  linkData: String(id),
  linkType: 'link',
  iconUrl: '',
  icon512Url: '',
  icon128Url: '',
  icon64Url: '',
})

test('a link that is deleted while the links are still on their way stays deleted', async () => {
  let stored = [createLink(1), createLink(2)]
  let release = () => {}
  let isHeld = Promise.resolve()
  const service = await startStubService(async ({ method }) => {
    if (method === 'DELETE') {
      stored = stored.filter(({ id }) => id !== 1)
      return { status: 204 }
    }
    const body = { serialized_links: stored }
    await isHeld
    return { body }
  })
  await SyncStorage.init()
  APIStorage.setApiUrlOverride(service.url)
  const user = buildUser({})
  await TokenStorage.save(createTestToken({ id: user.id }))
  const state = { auth: { user } }
  const getIds = ({ links }: ReturnType<typeof useOwnSocialLinks>) => links.map(({ id }) => id)

  const first = await renderHookWithStore(useOwnSocialLinks, { state })
  await waitFor(() => expect(getIds(first.getResult())).toEqual([1, 2]))

  isHeld = new Promise(resolve => {
    release = resolve
  })
  const { getResult } = await renderHookWithStore(useOwnSocialLinks, { state })
  await waitFor(() => expect(service.requests).toHaveLength(2))
  await act(() => getResult().deleteLink(1))
  expect(getIds(getResult())).toEqual([2])
  await act(async () => {
    release()
    await new Promise(resolve => setTimeout(resolve, 100))
  })
  expect(getIds(getResult())).toEqual([2])
  await service.stop()
})
