import type { ThemeTitleFonts as ThemeTitleFontsContract } from './types'

export const ThemeTitleFonts = {
  // The font files are built into the phone apps, see app.config.js.
  install: () => {},
} satisfies ThemeTitleFontsContract
