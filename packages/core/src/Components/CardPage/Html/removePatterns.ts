/** As browsers read it: behind a slash or the end of a text in quotes, an attribute begins without a blank. */
const ATTRIBUTE =
  /([^\t\n\f\r />][^\t\n\f\r />=]*)(?:[\t\n\f\r ]*=[\t\n\f\r ]*(?:"[^"]*"|'[^']*'|[^\t\n\f\r "'>][^\t\n\f\r >]*))?/g
const FIELD = new RegExp(`<input(?=[\\t\\n\\f\\r /])(?:[\\t\\n\\f\\r /]|${ATTRIBUTE.source})*`, 'gi')

/**
 * Browsers compare a field's text with its pattern at once, and Firefox does so in the process of the app, even for
 * elements that are only read: one such as "(a+)+" would never end.
 */
export const removePatterns = (html: string, prefix = 'data-') =>
  html.replace(FIELD, field =>
    field.replace(ATTRIBUTE, (attribute: string, name: string) =>
      name.toLowerCase() === 'pattern' ? prefix + attribute : attribute,
    ),
  )
