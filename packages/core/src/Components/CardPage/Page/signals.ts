/** Words between the stage and the frame of a card page. Everything else they exchange is JSON. */
export const PAGE_SETTLED = 'settled'
export const PAGE_SHOWN = 'shown'
export const PAGE_HIDDEN = 'hidden'
export const PAGE_LOADED = 'loaded'
