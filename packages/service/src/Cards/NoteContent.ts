/** What the user wrote. The cards of a note follow from it. */
export interface NoteContent {
  /** Field id to HTML, as the editor sends it. */
  fields: Record<string, string>
  /** Field id to its pictures, in the user's order. */
  attachments: Record<string, FieldAttachment[]>
  isReversed: boolean
}

export interface FieldAttachment {
  id: number | string
  io: Occlusion
}

export interface Occlusion {
  /** Every card covers all masks, not only the ones it asks. */
  hideAll: boolean
  masks: Mask[]
}

/** Lengths are pixels of the stored picture; the angle turns clockwise about the centre, in degrees. */
export interface Mask {
  group: number
  x: number
  y: number
  width: number
  height: number
  angle: number
  front?: string
  back?: string
  id?: string
}

export interface Picture {
  url: string
  width: number
  height: number
}

/** By attachment id as text. */
export type Pictures = ReadonlyMap<string, Picture>

export const FRONT_FIELD = 'front_side'
export const BACK_FIELD = 'back_side'

export const getFront = ({ fields }: NoteContent) => fields[FRONT_FIELD] ?? ''
export const getBack = ({ fields }: NoteContent) => fields[BACK_FIELD] ?? ''
