import type { FC, PropsWithChildren } from 'react'

/** What people learn. If the browser translated it with the page, both sides of a card would read the same. */
export type Untranslated = FC<PropsWithChildren>
