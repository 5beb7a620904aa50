import type { ThemeTitleFonts as ThemeTitleFontsContract } from './types'

// The files are in the folder `public`.
const createFace = (family: string, weight: number, file: string) =>
  `@font-face{font-family:"${family}";font-weight:${weight};font-display:swap;src:url("/fonts/${file}.woff2") format("woff2")}`

export const ThemeTitleFonts = {
  install: () => {
    const style = document.createElement('style')
    style.textContent =
      createFace('Caudex-Bold', 700, 'caudex-latin-700') +
      createFace('Pacifico-Regular', 400, 'pacifico-latin-400')
    document.head.append(style)
  },
} satisfies ThemeTitleFontsContract
