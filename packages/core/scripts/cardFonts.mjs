const WIDE = ['latin', 'latin-ext', 'cyrillic', 'greek', 'vietnamese']

const variable = (face, name, subsets, options) => ({
  face,
  package: `@fontsource-variable/${name}`,
  isVariable: true,
  weights: ['100 900'],
  subsets,
  ...options,
})
const fixed = (face, name, subsets, weights = ['400', '700']) => ({
  face,
  package: `@fontsource/${name}`,
  weights,
  subsets,
})

/** The fonts of cards by their ids. A family without Cyrillic letters takes them from another. */
export const CARD_FONTS = {
  default: [variable('default', 'inter', WIDE, { styles: ['normal', 'italic'] })],
  indieFlower: [
    fixed('indieFlower', 'indie-flower', ['latin', 'latin-ext'], ['400']),
    variable('Shantell_Sans', 'shantell-sans', ['cyrillic']),
  ],
  montserrat: [variable('montserrat', 'montserrat', ['latin', 'latin-ext', 'cyrillic', 'vietnamese'])],
  robotoMono: [variable('robotoMono', 'roboto-mono', WIDE)],
  IBMPlexSans: [fixed('IBMPlexSans', 'ibm-plex-sans', WIDE)],
  openDyslexic: [fixed('openDyslexic', 'opendyslexic', ['latin'])],
  merriWeather: [fixed('merriWeather', 'merriweather', ['latin', 'latin-ext', 'cyrillic', 'vietnamese'])],
  tinos: [fixed('tinos', 'tinos', WIDE)],
  sourceCodePro: [variable('sourceCodePro', 'source-code-pro', WIDE)],
  golosText: [variable('golosText', 'golos-text', ['latin', 'latin-ext', 'cyrillic'])],
  kumbhSans: [
    variable('kumbhSans', 'kumbh-sans', ['latin', 'latin-ext']),
    variable('default', 'inter', ['cyrillic']),
  ],
  /** For code blocks, whatever the font of the card. */
  code: [variable('JetBrainsMono', 'jetbrains-mono', ['latin', 'cyrillic'])],
}
