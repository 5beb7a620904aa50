/** More marks on one letter than any language has. Those of half-width kana are letters until they are normalised. */
const TOO_MANY_MARKS = /([\p{M}\uff9e\uff9f]{30})[\p{M}\uff9e\uff9f]+/gu

/**
 * The text in a normal form, for texts of any length. `normalize` alone would put a million marks in order for hours, and
 * nothing could end it, not even the end of its thread.
 */
export const normalise = (text: string, form?: 'NFD' | 'NFKC' | 'NFKD') =>
  text.replace(TOO_MANY_MARKS, '$1').normalize(form)
