/**
 * A formula as notes store it. It ends on its line and in its paragraph, since two texts may each mention "$$".
 * Formulas of many pages stay text: typesetting them would take minutes.
 */
export const FORMULA = /\$\$((?:(?!<\/?(?:div|p|hr|br|li|ul|ol|h\d|table|t[dhr])\b).){1,5000}?)\$\$/gi
