import { Platform } from 'react-native'
import { Spacing } from './Spacing'
import type { ThemeColors } from './ThemeColors/ThemeColors'

type Outline = {
  outlineStyle?: 'solid'
  outlineColor?: string
  outlineWidth?: number
  outlineOffset?: number
}

/** For what only gets the focus to hold it. Without a style, a browser's outline keeps a width of its own. */
export const NO_OUTLINE: Outline = { outlineStyle: 'solid', outlineWidth: 0 }

/** The look of the ring that a browser draws around what the Tab key has reached. It decides itself when. */
export const getFocusRing = ({ system }: ThemeColors): Outline =>
  Platform.OS === 'web' ? { outlineColor: system.primary, outlineWidth: 2, outlineOffset: Spacing.Half } : {}

/** Within the edge of a text field in a browser, however it got the focus. */
export const getFieldRing = (isFocused: boolean, outlineColor: string): Outline =>
  Platform.OS === 'web' && isFocused
    ? { outlineStyle: 'solid', outlineColor, outlineWidth: 2, outlineOffset: -Spacing.Half }
    : NO_OUTLINE
