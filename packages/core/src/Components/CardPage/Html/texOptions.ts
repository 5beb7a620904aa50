// Reads "\ce{H2O}", as chemical formulas are written.
import 'katex/contrib/mhchem'

/** TeX has no letters but its own, while people name what they reckon with: "Länge", "速度", "5 €". */
const FOREIGN_LETTERS = ['unicodeTextInMathMode', 'unknownSymbol']

/** How formulas are read, in the editor and on cards. One that TeX does not understand shows its source. */
export const TEX_OPTIONS = {
  throwOnError: false,
  strict: (error: string) => !FOREIGN_LETTERS.includes(error),
}
