import type { CardFonts as CardFontsContract } from './types'

export const CardFonts = {
  // On phones only the card page has these fonts, so the app uses its own.
  getFamily: (_font: string) => 'Inter-Medium',
  install(_font: string, _loadRules: () => Promise<string>) {},
} satisfies CardFontsContract
