import type { FormatType } from './FormatType'
import type { Supplement, SupplementName } from './Supplement'
import type { EditorSelection } from './ToolbarState'

export const ActionType = {
  FORMAT: 'FORMAT',
  UNFORMAT: 'UNFORMAT',
  MESSAGE: 'MESSAGE',
  EVENT: 'EVENT',
} as const
export type ActionType = (typeof ActionType)[keyof typeof ActionType]

export type FormatOptions = {
  /** The number of a cloze. Without it, a new cloze gets the highest number of the text plus 1. */
  number?: number
  color?: string
  level?: number
  /** The language of a code block. */
  language?: string
  /** Null when the user has closed the dialog; an empty text removes the link. */
  url?: string | null
  /** The text to link: the dialog has taken the editor's own selection away. */
  selection?: EditorSelection
}

/** What the app tells the editor page. */
export type EditorAction =
  | { actionType: 'FORMAT' | 'UNFORMAT'; formatType: FormatType; options?: FormatOptions }
  | { actionType: 'EVENT'; eventType: 'focus' | 'blur' }
  /** Inserts text at the caret or in place of the selection. Several lines become paragraphs. */
  | { actionType: 'EVENT'; eventType: 'insertText'; data: string }
  /** With `canUndo`, undo brings the former text back. The text of another note must not come back. */
  | { actionType: 'EVENT'; eventType: 'setContent'; data: string; revision: number; canUndo?: boolean }
  /** The supplement that the page has requested, without data if it failed to load. */
  | { actionType: 'EVENT'; eventType: 'setSupplement'; name: SupplementName; data?: Supplement }
  | { actionType: 'MESSAGE' }
