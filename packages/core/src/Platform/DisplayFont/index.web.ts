import { LATIN, LATIN_EXT } from '../InterfaceFont/unicodeRanges'
import type { DisplayFont as DisplayFontContract } from './types'

// The files are in the folder `public`.
const createFace = (script: string, range: string) =>
  `@font-face{font-family:"DM Sans";font-weight:900;font-display:swap;src:url("/fonts/dm-sans-${script}-900.woff2") format("woff2");unicode-range:${range}}`

export const DisplayFont = {
  family: "'DM Sans', sans-serif",
  install: () => {
    if (typeof document === 'undefined') return
    const style = document.createElement('style')
    style.textContent = createFace('latin-ext', LATIN_EXT) + createFace('latin', LATIN)
    document.head.append(style)
  },
} satisfies DisplayFontContract
