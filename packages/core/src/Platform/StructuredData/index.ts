import type { PublishStructuredData } from './types'

/** No search engine looks into an app. */
export const publishStructuredData: PublishStructuredData = () => () => {}
