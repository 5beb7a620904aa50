import { createContext } from 'react'
import { THEME_DARK_SHADOWS, THEME_LIGHT_SHADOWS, type ThemeShadows } from '../Tokens/Shadows'
import { THEME_AUTUMN_COLORS } from '../Tokens/ThemeColors/autumn'
import { THEME_DARK_COLORS } from '../Tokens/ThemeColors/dark'
import { THEME_LIGHT_COLORS } from '../Tokens/ThemeColors/light'
import { THEME_MIRAVEL_COLORS } from '../Tokens/ThemeColors/miravel'
import type { ThemeColors } from '../Tokens/ThemeColors/ThemeColors'
import { ThemeID } from './ThemeID'

export type Theme = {
  id: ThemeID
  /** The theme chosen by the user or the surrounding screen instead of the device's scheme. */
  overrideID: ThemeID | undefined
  colors: ThemeColors
  shadows: ThemeShadows
  /** Saves the user's choice. Undefined follows the device again. */
  setOverride: (id?: ThemeID) => void
}

export const THEME_COLORS: Record<ThemeID, ThemeColors> = {
  dark: THEME_DARK_COLORS,
  light: THEME_LIGHT_COLORS,
  customMiravel: THEME_MIRAVEL_COLORS,
  customAutumn: THEME_AUTUMN_COLORS,
}

export const THEME_SHADOWS: Record<ThemeID, ThemeShadows> = {
  dark: THEME_DARK_SHADOWS,
  light: THEME_LIGHT_SHADOWS,
  customMiravel: THEME_LIGHT_SHADOWS,
  customAutumn: THEME_LIGHT_SHADOWS,
}

/** A theme that cannot be changed, for components outside a provider, the gallery and tests. */
export function createFixedTheme(id: ThemeID): Theme {
  return {
    id,
    overrideID: undefined,
    colors: THEME_COLORS[id],
    shadows: THEME_SHADOWS[id],
    setOverride: () => {},
  }
}

export const ThemeContext = createContext<Theme>(createFixedTheme(ThemeID.light))
