import type { PublishStructuredData } from './types'

/** Search engines do not read apps. */
export const publishStructuredData: PublishStructuredData = () => () => {}
