import type { FC, PropsWithChildren } from 'react'

/**
 * For what users learn and for the names of their decks and folders. If the browser translated these with the page, both
 * sides of a card would read the same, and users would not find their decks.
 */
export type Untranslated = FC<PropsWithChildren>
