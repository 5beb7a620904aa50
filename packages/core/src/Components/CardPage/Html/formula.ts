/**
 * A formula as notes store it. It ends on its line, and in its paragraph: two texts may each speak of "$$". One of many
 * pages stays text, for typesetting it would take minutes.
 */
export const FORMULA = /\$\$((?:(?!<\/?(?:div|p|hr|br|li|ul|ol|h\d|table|t[dhr])\b).){1,5000}?)\$\$/gi
