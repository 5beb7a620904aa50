import type { FormatType } from './FormatType'

/** Two positions in the document, the first not behind the second. */
export type EditorSelection = { from: number; to: number }

type Details = {
  highlight: { color: string }
  textStyle: { color: string }
  heading: { level: number }
  link: { href: string }
}

/** What is on at the selection, format by format. Those with details tell them instead of a plain "yes". */
export type ToolbarState = { [Format in Exclude<FormatType, 'image' | 'cloze' | keyof Details>]: boolean } & {
  [Format in keyof Details]: Details[Format] | false
} & {
  cloze: {
    isActive: boolean
    /** Of the cloze at the selection: text when it was read from HTML. */
    number?: number | string
    /** Another cloze has it too. */
    isShared: boolean
    /** Every number in the document, ascending. */
    all: number[]
  }
  selection: EditorSelection
}
