import type { InterfaceFont as InterfaceFontContract } from './types'

const LATIN =
  'U+0000-00FF,U+0131,U+0152-0153,U+02BB-02BC,U+02C6,U+02DA,U+02DC,U+0304,U+0308,U+0329,U+2000-206F,U+20AC,U+2122,U+2191,U+2193,U+2212,U+2215,U+FEFF,U+FFFD'
const LATIN_EXT =
  'U+0100-02BA,U+02BD-02C5,U+02C7-02CC,U+02CE-02D7,U+02DD-02FF,U+0304,U+0308,U+0329,U+1D00-1DBF,U+1E00-1E9F,U+1EF2-1EFF,U+2020,U+20A0-20AB,U+20AD-20C0,U+2113,U+2C60-2C7F,U+A720-A7FF'

const REGULAR_STAND_INS = ['Arial', 'Helvetica Neue', 'Roboto', 'Liberation Sans', 'Noto Sans', 'DejaVu Sans']
const BOLD_STAND_INS = REGULAR_STAND_INS.map(name => `${name} Bold`)

const FACES = [
  { family: 'Inter-Medium', weight: 500, standIns: REGULAR_STAND_INS },
  { family: 'Inter-SemiBold', weight: 600, standIns: BOLD_STAND_INS },
  { family: 'Inter-Bold', weight: 700, standIns: BOLD_STAND_INS },
]

/**
 * Styles name one family each, so a font of the system has to stand in under that same name while the
 * files load and for other scripts; else browsers show their serif. It is scaled to Inter's size, so
 * that the text does not jump when Inter arrives.
 */
function createRules({ family, weight, standIns }: (typeof FACES)[number]): string {
  const head = `font-family:"${family}";font-weight:${weight}`
  // The files lie in the folder `public`.
  const createFile = (script: string, range: string) =>
    `@font-face{${head};font-display:swap;src:url("/fonts/inter-${script}-${weight}.woff2") format("woff2");unicode-range:${range}}`

  return [
    `@font-face{${head};src:${standIns.map(name => `local("${name}")`).join()};size-adjust:107%;ascent-override:90%;descent-override:22.5%;line-gap-override:0%}`,
    createFile('latin-ext', LATIN_EXT),
    createFile('latin', LATIN),
  ].join('')
}

export const InterfaceFont = {
  install: () => {
    if (typeof document === 'undefined') return
    const style = document.createElement('style')
    style.textContent = FACES.map(createRules).join('')
    document.head.append(style)
  },
} satisfies InterfaceFontContract
