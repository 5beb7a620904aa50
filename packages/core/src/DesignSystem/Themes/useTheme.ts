import { useContext } from 'react'
import { THEME_COLORS, THEME_SHADOWS, type Theme, ThemeContext } from './ThemeContext'
import type { ThemeID } from './ThemeID'

/** The current theme. With an id, the colours and shadows of that theme. */
export function useTheme(id?: ThemeID): Theme {
  const theme = useContext(ThemeContext)
  return id ? { ...theme, colors: THEME_COLORS[id], shadows: THEME_SHADOWS[id] } : theme
}
