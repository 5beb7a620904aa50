/** Describes a page to search engines. Returns the function that removes it. */
export type PublishStructuredData = (data: object) => () => void
