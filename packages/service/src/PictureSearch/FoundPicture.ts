import type { Language } from '@core/Localisation/types'

export type FoundPicture = {
  id: string
  /** What it shows, for screen readers. */
  description?: string
  /** A small picture for the list. */
  preview: string
  /** The picture that the app attaches to the note. */
  url: string
  author: { username: string; link: string; fullName: string }
}

export type PictureSource = {
  search: (query: string, language: Language) => Promise<FoundPicture[]>
  /** Some sources ask for a report on each picture that is used. */
  reportUse: (id: string) => Promise<void>
}
