import type { InterfaceFont as InterfaceFontContract } from './types'

export const InterfaceFont = {
  // The font files are built into the phone apps, see app.config.js.
  install: () => {},
} satisfies InterfaceFontContract
