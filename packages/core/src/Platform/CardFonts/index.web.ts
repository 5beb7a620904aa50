import type { CardFonts as CardFontsContract } from './types'

const installed = new Set<string>()

export const CardFonts = {
  getFamily: (font: string) => font,
  install(font: string, loadRules: () => Promise<string>) {
    if (installed.has(font) || typeof document === 'undefined') return
    installed.add(font)
    loadRules().then(
      rules => {
        const style = document.createElement('style')
        style.textContent = rules
        document.head.append(style)
      },
      // Offline the text shows in another font, until this one is requested again.
      () => installed.delete(font),
    )
  },
} satisfies CardFontsContract
