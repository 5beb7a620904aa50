import type { ThemeTitleFonts as ThemeTitleFontsContract } from './types'

export const ThemeTitleFonts = {
  // The phone apps contain the font files, see app.config.js.
  install: () => {},
} satisfies ThemeTitleFontsContract
