/** What the editor page does without until its text needs it. */
export type SupplementName = 'code' | 'formulas'

export type Supplement = { script: string; css: string }
