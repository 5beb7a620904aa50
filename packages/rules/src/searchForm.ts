import { dropStrokes } from './dropStrokes.ts'

/** Signs in books and on phones, with what most keyboards have for them. Many people type "´" as an apostrophe. */
const TYPED_SIGNS: Readonly<Record<string, string>> = {
  '’': "'",
  '‘': "'",
  '´': "'",
  '′': "'",
  '–': '-',
  '−': '-',
  '\u2010': '-',
  '\u2011': '-',
  æ: 'ae',
  œ: 'oe',
  ß: 'ss',
}

/**
 * Notes and searches meet in this form: "l’œuf" and "l'oeuf" are the same. It has nothing invisible, such as the joints
 * within Persian words, which only some people type, and none of the wide letters and digits of Japanese keyboards.
 */
export const toSearchForm = (text: string) =>
  text
    .toLowerCase()
    .replace(/[！-～]/g, wide => wide.normalize('NFKC'))
    .replace(/[’‘´′–−\u2010\u2011æœß\p{Cf}]/gu, sign => TYPED_SIGNS[sign] ?? '')

/** Accents, the vowel signs of Hebrew and Arabic, and the hamzas and maddas on Arabic letters. */
const SELDOM_TYPED = /[\u0300-\u036f\u0591-\u05bd\u05bf-\u05c7\u064b-\u0655\u0670]/g

/** The same without signs that few people type: "étudier" is "etudier", and "H₂O" is "h2o". */
export const toPlainSearchForm = (text: string) =>
  // In lower case only then, since "℃" becomes "°C".
  dropStrokes(toSearchForm(text.normalize('NFKD').replace(SELDOM_TYPED, ''))).normalize()
