import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { buildUser } from '@core/Testing/Builders/buildUser'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { act } from '@testing-library/react-native'
import { type ColorSchemeName, useColorScheme } from 'react-native'
import { THEME_LIGHT_SHADOWS } from '../Tokens/Shadows'
import type { Theme } from './ThemeContext'
import type { ThemeID } from './ThemeID'
import { ThemeProvider } from './ThemeProvider'
import { useTheme } from './useTheme'

let theme: Theme
function Reader() {
  theme = useTheme()
  return null
}

type Setup = {
  device?: ColorSchemeName
  stored?: string
  isSignedIn?: boolean
  forceThemeID?: ThemeID
  requiresUserAuthorization?: boolean
  onOverrideChange?: (id: ThemeID | undefined) => void
}

async function renderProvider({ device = 'light', stored, isSignedIn = true, ...props }: Setup) {
  jest.mocked(useColorScheme).mockReturnValue(device)
  SyncStorage.remove(SyncStorageKey.ThemeOverride)
  if (stored) SyncStorage.setDeprecated(SyncStorageKey.ThemeOverride, stored)
  await renderWithStore(
    <ThemeProvider {...props}>
      <Reader />
    </ThemeProvider>,
    { state: { auth: { user: isSignedIn ? buildUser() : undefined } } },
  )
}

beforeAll(() => SyncStorage.init())

test.each<[string, Setup, string]>([
  ['follows the device', { device: 'dark' }, 'dark'],
  ['is the one that the user has chosen', { device: 'dark', stored: 'customMiravel' }, 'customMiravel'],
  ['ignores a stored text that is no theme', { device: 'dark', stored: 'sepia' }, 'dark'],
  ['can be forced', { device: 'dark', forceThemeID: 'customAutumn' }, 'customAutumn'],
  [
    'is not forced while no user is signed in',
    { device: 'dark', isSignedIn: false, forceThemeID: 'light' },
    'dark',
  ],
  [
    'can be forced before the sign-in where no user is required',
    { device: 'dark', isSignedIn: false, forceThemeID: 'light', requiresUserAuthorization: false },
    'light',
  ],
])('the theme %s', async (_, setup, id) => {
  await renderProvider(setup)
  expect(theme.id).toBe(id)
})

test("the user's choice of a theme is stored and reported, and can be taken back", async () => {
  const reported: unknown[] = []
  const setUserProperty = jest.spyOn(AppAnalytics.getInstance(), 'setUserProperty')
  await renderProvider({ device: 'dark', onOverrideChange: id => reported.push(id) })

  await act(async () => theme.setOverride('customAutumn'))
  expect(theme).toMatchObject({
    id: 'customAutumn',
    overrideID: 'customAutumn',
    shadows: THEME_LIGHT_SHADOWS,
  })
  expect(SyncStorage.get(SyncStorageKey.ThemeOverride)).toBe('customAutumn')
  expect(setUserProperty.mock.calls).toEqual([
    ['theme_id', 'dark'],
    ['theme_id', 'customAutumn'],
  ])

  await act(async () => theme.setOverride())
  expect(theme).toMatchObject({ id: 'dark', overrideID: undefined })
  expect(SyncStorage.get(SyncStorageKey.ThemeOverride)).toBeUndefined()
  expect(reported).toEqual([undefined, 'customAutumn', undefined])
})
