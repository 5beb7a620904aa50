/** Removes what would load another page in place of the card, or change where its relative addresses lead. */
export const removeNavigation = (html: string) => html.replace(/<(?=(?:meta|base)\b)/gi, '<x-')
