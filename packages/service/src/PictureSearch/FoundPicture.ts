export type FoundPicture = {
  id: string
  /** Small, for the list. */
  preview: string
  /** What the app attaches to the note. */
  url: string
  author: { username: string; link: string; fullName: string }
}

export type PictureSource = {
  search: (query: string) => Promise<FoundPicture[]>
  /** Some sources want to hear of each picture that is taken. */
  reportUse: (id: string) => Promise<void>
}
