import { Platform } from 'react-native'
import { Spacing } from '../Tokens/Spacing'
import type { ThemeColors } from '../Tokens/ThemeColors/ThemeColors'

type FocusRing = { outlineColor?: string; outlineWidth?: number; outlineOffset?: number }

/** The look of the ring that a browser draws around what the Tab key has reached. It decides itself when. */
export function getFocusRing({ system }: ThemeColors): FocusRing {
  if (Platform.OS !== 'web') return {}
  return { outlineColor: system.primary, outlineWidth: 2, outlineOffset: Spacing.Half }
}
