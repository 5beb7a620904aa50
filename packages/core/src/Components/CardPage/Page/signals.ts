/** Short messages between the stage and a card's frame. All others are JSON. */
export const PAGE_SETTLED = 'settled'
export const PAGE_SHOWN = 'shown'
export const PAGE_HIDDEN = 'hidden'
export const PAGE_LOADED = 'loaded'
