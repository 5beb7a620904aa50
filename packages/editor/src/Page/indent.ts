/** Replaces a tab, which browsers show as one blank. */
export const INDENT = '    '
