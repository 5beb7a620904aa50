import type { InterfaceFont as InterfaceFontContract } from './types'

export const InterfaceFont = {
  // The phone apps contain the font files, see app.config.js.
  install: () => {},
} satisfies InterfaceFontContract
