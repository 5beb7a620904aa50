import type { CardFonts as CardFontsContract } from './types'

export const CardFonts = {
  // Phones have these fonts in the card page alone, which brings its own.
  getFamily: (_font: string) => 'Inter-Medium',
  install(_font: string, _loadRules: () => Promise<string>) {},
} satisfies CardFontsContract
