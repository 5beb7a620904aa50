// Reads "\ce{H2O}", as chemical formulas are written.
import 'katex/contrib/mhchem'

/** TeX knows only Latin letters, but users write "Länge", "速度" or "5 €" in formulas. */
const FOREIGN_LETTERS = ['unicodeTextInMathMode', 'unknownSymbol']

/** How formulas are read, in the editor and on cards. Invalid ones show their source. */
export const TEX_OPTIONS = {
  throwOnError: false,
  strict: (error: string) => !FOREIGN_LETTERS.includes(error),
}
