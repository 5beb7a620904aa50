/** A card shows itself and nothing else: it neither sends the page elsewhere nor moves its addresses. */
export const removeNavigation = (html: string) => html.replace(/<(?=(?:meta|base)\b)/gi, '<x-')
