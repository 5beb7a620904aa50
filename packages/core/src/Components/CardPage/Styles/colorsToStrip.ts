const arrayFromRange = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index)

const toHex = (level: number) => `#${level.toString(16).padStart(2, '0').repeat(3)}`

/** All the ways to write greys of these levels. */
function generateColorsFromRange(levels: readonly number[]) {
  const hexes = levels.flatMap(level => {
    const hex = toHex(level)
    return new Set(hex.slice(1)).size === 1 ? [hex, hex.slice(0, 4)] : [hex]
  })
  const spaced = levels.map(level => `rgb(${level}, ${level}, ${level})`)
  return [...hexes, ...spaced, ...spaced.map(color => color.replaceAll(' ', ''))]
}

/** Text colours of card templates that were made for a white page. */
export const COLORS_TO_STRIP: readonly string[] = [
  'var(--color-text-primary)',
  '#00aaaa',
  '#0000ff',
  '#00ffff',
  '#9cfffa',
  '#81a2be',
  '#0099cc',
  '#302b2b',
  '#656a64',
  '#1532e8',
  '#17365d',
  '#60665e',
  '#227700',
  '#a6abb9',
  '#aa0000',
  '#d4cfc9',
  '#d7dee9',
  '#e4dfaf',
  '#f0e000',
  '#f0eae5',
  '#ff80dd',
  'black',
  'blue',
  'gray',
  'grey',
  'LightGray',
  'navy',
  'purple',
  'red',
  'white',
  'rgba(0, 0, 0, .5)',
  'rgba(0, 0, 0, .7)',
  'rgba(0, 0, 0, 0.7)',
  'rgba(0, 0, 0, 1)',
  'rgb(101, 68, 233)',
  ...generateColorsFromRange(arrayFromRange(0, 255)),
]

export const BG_COLORS_TO_STRIP: readonly string[] = [
  '#333b45',
  '#003344',
  '#009900',
  '#78889b',
  '#d0d0ff',
  '#d1cfce',
  '#d3d4d8',
  '#ebe8e8',
  '#ecf0f1',
  '#ededed',
  '#f7deb7',
  '#fdf6e3',
  '#fdf9b8',
  '#ffecb3',
  '#fff',
  'black',
  'lavender',
  'LightGray',
  'white',
  'WhiteSmoke',
  ...generateColorsFromRange(arrayFromRange(230, 255)),
]
