import '@core/Testing/patience'
import { act, render, renderHook, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { getPreviousOpenAppVersion } from '../AppVersion'
import { SyncStorage } from '../SyncStorage'
import { SyncStorageKey } from '../SyncStorageKey'
import { syncStorageWrap } from '../syncStorageWrap'
import { useSyncStorage } from './useSyncStorage'
import { useSyncStorageBool } from './useSyncStorageBool'

test('the app renders once its settings can be read', async () => {
  await SyncStorage.init()
  await SyncStorage.set(SyncStorageKey.AppVersion, '0.9.0')
  const App = syncStorageWrap(({ name }: { name: string }) => (
    <Text>
      {name} after {getPreviousOpenAppVersion()}
    </Text>
  ))
  await render(<App name="Tavo" />)
  expect(await screen.findByText('Tavo after 0.9.0')).toBeOnTheScreen()
  expect(SyncStorage.get(SyncStorageKey.AppVersion)).toBe('1.0.0')
})

test.each([
  ['true', true],
  ['42', 42],
  ['abc', 'abc'],
  ['{"a":[1]}', { a: [1] }],
])('useSyncStorage reads %s as %j and writes it back', async (text, value) => {
  SyncStorage.set(SyncStorageKey.rteCodeLanguage, text)
  const { result } = await renderHook(() => useSyncStorage(SyncStorageKey.rteCodeLanguage))
  expect(result.current[0]).toEqual(value)
  await act(() => result.current[1](null))
  expect(SyncStorage.get(SyncStorageKey.rteCodeLanguage)).toBeUndefined()
  await act(() => result.current[1](value))
  expect(SyncStorage.get(SyncStorageKey.rteCodeLanguage)).toBe(text)
})

test('a hook follows the writes of others only when it asks to', async () => {
  SyncStorage.setBool(SyncStorageKey.AITemplatesHelpOpened, false)
  const { result } = await renderHook(() => [
    useSyncStorage(SyncStorageKey.AITemplatesHelpOpened, { withSubscribe: true })[0],
    useSyncStorage(SyncStorageKey.AITemplatesHelpOpened)[0],
    useSyncStorageBool(SyncStorageKey.AITemplatesHelpOpened)[0],
  ])
  await act(() => SyncStorage.setBool(SyncStorageKey.AITemplatesHelpOpened, true))
  expect(result.current).toEqual([true, false, false])
})
