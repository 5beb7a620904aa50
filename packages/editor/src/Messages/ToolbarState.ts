import type { FormatType } from './FormatType'

/** Two positions in the document, the first not behind the second. */
export type EditorSelection = { from: number; to: number }

type Details = {
  highlight: { color: string }
  textStyle: { color: string }
  heading: { level: number }
  link: { href: string }
}

/** The formats that are on at the selection. Some have details in place of `true`. */
export type ToolbarState = { [Format in Exclude<FormatType, 'image' | 'cloze' | keyof Details>]: boolean } & {
  [Format in keyof Details]: Details[Format] | false
} & {
  cloze: {
    isActive: boolean
    /** The number of the cloze at the selection: text when it was read from HTML. */
    number?: number | string
    /** Whether another cloze has the same number. */
    isShared: boolean
    /** Every number in the document, ascending. */
    all: number[]
  }
  selection: EditorSelection
}
