import type { NoteOrCardFields } from '@core/Models/Note'

/** In the order in which analytics events list them. */
const FORMATS = [
  ['font-color', /<span style=["'|].*color:.*["'|]>/],
  ['highlight', /<mark/],
  ['cloze', /<cloze/],
  ['tts', /<tts/],
  ['bold', /<strong>/],
  ['italic', /<em>/],
  ['underline', /<u>/],
  ['strikethrough', /<s>/],
  ['bulleted_list', /<ul>/],
  ['numbered_list', /<ol>/],
  ['superscript', /<sup>/],
  ['subscript', /<sub>/],
  ['header', /<h3>/],
  ['link', /<a /],
  ['code', /<code/],
  ['latex', /\$\$(?!<).*\$\$/],
] as const

type Attachment = { source?: string; imageOcclusion?: { masks?: readonly unknown[] } | null }

/** The formats and kinds of pictures in a note, under their analytics names. */
export function getAppliedRTEFormats(
  fields: NoteOrCardFields,
  attachments: Record<string, readonly Attachment[]>,
): string[] {
  const text = Object.values(fields).join('')
  const all = Object.values(attachments).flat()
  const pictures = [
    all.some(({ source }) => source === 'canvas') && 'canvas',
    all.some(({ source }) => source === 'image') && 'image',
    all.some(({ imageOcclusion }) => imageOcclusion?.masks?.length) && 'image_occlusion',
  ]
  return [
    ...FORMATS.filter(([, pattern]) => pattern.test(text)).map(([name]) => name),
    ...pictures.filter(name => typeof name === 'string'),
  ]
}
