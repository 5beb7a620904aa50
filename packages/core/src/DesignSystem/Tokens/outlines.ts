import { Platform } from 'react-native'
import { Spacing } from './Spacing'
import type { ThemeColors } from './ThemeColors/ThemeColors'

export type Outline = {
  outlineStyle?: 'solid'
  outlineColor?: string
  outlineWidth?: number
  outlineOffset?: number
}

/**
 * Removes the focus ring of containers that get the focus but are no controls. Without `outlineStyle`, browsers ignore
 * the width.
 */
export const NO_OUTLINE: Outline = { outlineStyle: 'solid', outlineWidth: 0 }

/**
 * For what differs from the page by its background or shadow alone, such as fields and menus: contrast themes take both
 * away, and colour this edge.
 */
export const CONTRAST_EDGE: Outline =
  Platform.OS === 'web'
    ? { outlineStyle: 'solid', outlineColor: 'transparent', outlineWidth: 1, outlineOffset: -1 }
    : {}

/** For colours that the user chooses among: contrast themes would paint them all alike. Phones have no such themes. */
export const KEPT_COLOR: object = Platform.OS === 'web' ? { forcedColorAdjust: 'none' } : {}

/** The look of the browser's focus ring. The browser decides when to show it. */
export const getFocusRing = ({ system }: ThemeColors): Outline =>
  Platform.OS === 'web' ? { outlineColor: system.primary, outlineWidth: 2, outlineOffset: Spacing.Half } : {}

/** The ring inside the edge of a focused text field in browsers. */
export const getFieldRing = (isFocused: boolean, outlineColor: string): Outline =>
  Platform.OS === 'web' && isFocused
    ? { outlineStyle: 'solid', outlineColor, outlineWidth: 2, outlineOffset: -Spacing.Half }
    : NO_OUTLINE
