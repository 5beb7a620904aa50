import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { IS_IOS } from '@core/Platform/Flags'
import { Appearance } from 'react-native'

const USER_INTERFACE_STYLE_MAP: Record<ThemeID, 'light' | 'dark'> = {
  [ThemeID.light]: 'light',
  [ThemeID.dark]: 'dark',
  [ThemeID.customMiravel]: 'light',
  [ThemeID.customAutumn]: 'light',
}

/** Applies the user's theme to the system's own dialogs and keyboards. */
export function applyUserInterfaceStyle(overrideID: ThemeID | undefined) {
  if (IS_IOS) Appearance.setColorScheme?.(overrideID ? USER_INTERFACE_STYLE_MAP[overrideID] : 'unspecified')
}
