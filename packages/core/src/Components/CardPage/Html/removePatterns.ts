const FIELD = /<input\b(?:"[^"]*"|'[^']*'|[^"'<>])*>/gi

/**
 * Browsers compare a field's text with its pattern at once, and Firefox does so in the process of the app: one such as
 * "(a+)+" would never end.
 */
export const removePatterns = (html: string) =>
  html.replace(FIELD, field => field.replace(/\spattern(?=\s*=)/gi, ' data-pattern'))
