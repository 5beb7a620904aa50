const TAG = /<[a-z][^<>]*>/gi
const HANDLER = /(\s)on(?=\w+\s*=)/gi
const MUTED = 'data-kept-on'

/** What a card does when it is pressed is for the card. In the editor the attribute has a name that does nothing. */
export const muteHandlers = (html: string) => html.replace(TAG, tag => tag.replace(HANDLER, `$1${MUTED}`))

export const restoreHandlers = (html: string) => html.replaceAll(` ${MUTED}`, ' on')
