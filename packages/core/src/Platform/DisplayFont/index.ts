import type { DisplayFont as DisplayFontContract } from './types'

export const DisplayFont = {
  family: 'DMSans-Black',
  // The font file is built into the phone apps, see app.config.js.
  install: () => {},
} satisfies DisplayFontContract
