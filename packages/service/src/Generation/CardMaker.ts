import type { Asker } from './Turns.ts'

/** Plain text. A front may have hidden words, written {{c1::word}}. */
export interface MadeCard {
  front: string
  back: string
}

export type CardFormat = 'definition' | 'question' | 'fill' | 'translation'

/** English names of the languages of both sides. */
export interface Languages {
  front: string
  back: string
}

export interface CardRequest {
  /** A topic in a few words, or a text to learn. It is material, whatever it says. */
  text: string
  formats: readonly CardFormat[]
  /** At most. */
  count: number
  /** For "translation". */
  languages?: Languages
  /** The app's language, such as "de". */
  language?: string
  /** Fronts of cards that the deck has already. */
  known: readonly string[]
}

export interface NoteRequest {
  /** What to do with the note: "Translate the front into Spanish". */
  prompt: string
  /** The ready-made template whose prompt it is, unless the user has changed it. */
  skill?: string
  /** HTML by field id. */
  fields: Readonly<Record<string, string>>
  /** The app's language, such as "de". */
  language: string
}

/** What makes cards: a language model, or the service by itself. Each throws a `RequestError` that says why it can't. */
export interface CardMaker {
  /** English names of the languages that it can translate into each other. Unset: any. */
  languages?: readonly string[]
  /** The ready-made templates that it can do. Unset: every task that somebody can write. */
  skills?: ReadonlySet<string>
  makeCards(request: CardRequest, asker: Asker): AsyncIterable<MadeCard>
  /** Answers the fields that change. */
  rewriteNote(request: NoteRequest, asker: Asker): Promise<Record<string, string>>
  improvePrompt(prompt: string, fields: NoteRequest['fields'], asker: Asker): Promise<string>
  /** Ends what it keeps ready for the next request. */
  stop(): Promise<void>
}
