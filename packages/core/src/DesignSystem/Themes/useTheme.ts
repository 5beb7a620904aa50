import { useContext } from 'react'
import { THEME_COLORS, THEME_SHADOWS, type Theme, ThemeContext } from './ThemeContext'
import type { ThemeID } from './ThemeID'

/** The current theme. With an id, its colours and shadows are those of that other theme. */
export function useTheme(id?: ThemeID): Theme {
  const theme = useContext(ThemeContext)
  return id ? { ...theme, colors: THEME_COLORS[id], shadows: THEME_SHADOWS[id] } : theme
}
