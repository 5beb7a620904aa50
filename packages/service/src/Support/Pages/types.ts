export interface Page {
  title: string
  paragraphs: readonly string[]
}

/** The last part of a guide's address. The app names some of them. */
export type GuideSlug =
  | 'first-deck'
  | 'spaced-repetition'
  | '9653926-reversing-your-cards'
  | '11477780-personalize-your-learning-algorithm'
  | 'ai-templates'
  | 'missing-decks'

/** Help and legal pages in one language. Guides stand in the order in which they are shown. */
export interface InfoPages {
  help: string
  licences: string
  privacy: Page
  /** Belongs to the privacy policy of a service with a language model. */
  modelReads: string
  terms: Page
  guides: Readonly<Record<GuideSlug, Page>>
}
