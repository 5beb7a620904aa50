import type { CardFonts as CardFontsContract } from './types'

const FAMILIES: Partial<Record<string, string>> = {}

export const CardFonts = {
  getFamily: (font: string) => FAMILIES[font] ?? 'Inter-Medium',
  // The font files are built into the phone apps, see app.json.
  install(_font: string, _loadRules: () => Promise<string>) {},
} satisfies CardFontsContract
