/**
 * A formula ends on its line, and in its paragraph: two texts may each speak of "$$". `FORMULA` of the app's card page
 * follows the same rule, and `storedText.test.ts` compares the two.
 */
export const FORMULA = /\$\$((?:(?!<\/?(?:div|p|hr|br|li|ul|ol|h\d|table|t[dhr])\b).){1,5000}?)\$\$/gi
