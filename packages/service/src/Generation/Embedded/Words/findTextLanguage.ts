import { matchWords } from './wording.ts'

const matchAll = (words: string) => matchWords(words, 'giu')

/** The commonest words of each language, by which its texts are recognised. */
const COMMON_WORDS: Readonly<Record<string, RegExp>> = {
  en: matchAll('the and is of to a an in that it are with'),
  de: matchAll('der die das und ist nicht ein eine mit von den wird auf'),
  es: matchAll('el la los las y es un una con del que por se'),
  fr: matchAll('le la les et est un une des du dans qui pour au'),
  pt: matchAll('o a os as e é um uma com do da que não em'),
  nl: matchAll('de het een en van is niet met op zijn wordt uit'),
  ru: matchAll('и в на это не с что для по из который был'),
  ja: /[ぁ-ゖ]/g,
}
const countMatches = (text: string, pattern = /(?!)/) => text.match(pattern)?.length ?? 0

/** The language of a text: the usual one, unless its words speak against that. Undefined in unknown scripts. */
export function findTextLanguage(text: string, usual = 'en'): string | undefined {
  const sample = text.slice(0, 5000)
  const languages = [usual, ...Object.keys(COMMON_WORDS)]
  const counts = languages.map(language => countMatches(sample, COMMON_WORDS[language]))
  const best = languages[counts.indexOf(Math.max(...counts))]
  if (best !== usual) return best
  const isLatin = countMatches(sample, /\p{Script=Latin}/gu) >= countMatches(sample, /\p{L}/gu) / 2
  return isLatin || usual === 'ja' ? usual : undefined
}
