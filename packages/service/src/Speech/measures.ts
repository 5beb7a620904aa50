/** What is written, and how people say it. */
export type Reading = readonly [written: RegExp, spoken: string | ((...found: string[]) => string)]

/** Units that `Intl.NumberFormat` names in every language. */
const UNITS: Readonly<Record<string, string>> = {
  km: 'kilometer',
  m: 'meter',
  cm: 'centimeter',
  mm: 'millimeter',
  kg: 'kilogram',
  g: 'gram',
  l: 'liter',
  L: 'liter',
  ml: 'milliliter',
  mL: 'milliliter',
  GB: 'gigabyte',
  MB: 'megabyte',
  '°C': 'celsius',
  '°F': 'fahrenheit',
  'km/h': 'kilometer-per-hour',
  'm/s': 'meter-per-second',
}

interface MeasureWords {
  /** "1" before a unit: "ein Kilometer", not "eins Kilometer". */
  one: string
  /** What becomes of "metro" ($1) and its plural "s" ($2) in an area and in a volume. */
  powers: readonly [area: string, volume: string]
  /** Other signs and units, for one and for # of them. */
  others: Readonly<Record<string, readonly [one: string, many: string]>>
}

const escapeSigns = (text: string) => text.replace(/[$.]/g, String.raw`\$&`)
const joinSigns = (signs: readonly string[]) => signs.map(escapeSigns).join('|')
const NUMBER = String.raw`(?<![\p{Script=Latin}\d]|\d[.,])(\d+(?:[.,]\d+)*)(?![.,]?\d)`

/** Reads "5 km²", "3,50 €" and "$5 million". */
export function readMeasures(language: string, { one, powers, others }: MeasureWords): readonly Reading[] {
  const say = (count: string, sign: string) => {
    const isOne = count === '1'
    const other = others[sign]
    if (other) return isOne ? other[0] : other[1].replace('#', count)
    const { format } = new Intl.NumberFormat(language, {
      style: 'unit',
      unit: UNITS[sign],
      unitDisplay: 'long',
    })
    return isOne ? format(1).replace('1', one) : format(5).replace('5', count)
  }
  const sayPower = (length: string, power: string) =>
    power ? length.replace(/(\S+?)(s?)$/, powers['²2'.includes(power) ? 0 : 1]) : length
  const signs = [...Object.keys(others), ...Object.keys(UNITS)]
  const money = signs.filter(sign => /\p{Sc}/u.test(sign))
  return [
    [
      new RegExp(`(${joinSigns(money)}) ?${NUMBER}( [mbtr]+illion)?(?! ?[mbtr]+il)`, 'gu'),
      (_, sign = '', count = '', scale = '') => say(count + scale, sign),
    ],
    [
      new RegExp(`${NUMBER} ?(${joinSigns(signs)})((?<=m)[²³23])?(?![\\p{Script=Latin}\\p{N}/'’^])`, 'gu'),
      (found, count = '', sign = '', power = '', _offset, text = '') => {
        // The h of "y = 2h + 3" is a variable.
        if (found === `${count}${sign}` && sign.length === 1 && /[=+−·√]/.test(text)) return found
        return sayPower(say(count, sign), power)
      },
    ],
  ]
}

/** Reads abbreviations, also without their blanks and at the start of a sentence. */
export const readAbbreviations = (words: Readonly<Record<string, string>>) =>
  Object.entries(words).map(([short, long]): Reading => {
    const first = short.charAt(0)
    const rest = escapeSigns(short.slice(1)).replaceAll(' ', ' ?')
    return [new RegExp(`(?<![\\p{L}\\d.])[${first}${first.toUpperCase()}]${rest}`, 'gu'), long]
  })
