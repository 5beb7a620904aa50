import { type Infer, string, type } from 'superstruct'

/** A picture that was found by words, with the credit that its author is due. */
export const SearchedImageSchema = type({
  id: string(),
  /** Small, for the list. */
  preview: string(),
  url: string(),
  author: type({ username: string(), link: string(), fullName: string() }),
})

export type SearchedImage = Infer<typeof SearchedImageSchema>
