import type { DisplayFont as DisplayFontContract } from './types'

export const DisplayFont = {
  family: 'DMSans-Black',
  // The phone apps contain the font file, see app.config.js.
  install: () => {},
} satisfies DisplayFontContract
