/** Tells search engines what a page is about. Answers how to take it back. */
export type PublishStructuredData = (data: object) => () => void
