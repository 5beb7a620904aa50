/** The editor's formats. The page reports their state in this order. */
export const FormatType = {
  image: 'image',
  bold: 'bold',
  italic: 'italic',
  underline: 'underline',
  strike: 'strike',
  subscript: 'subscript',
  superscript: 'superscript',
  orderedList: 'orderedList',
  bulletList: 'bulletList',
  highlight: 'highlight',
  color: 'color',
  textStyle: 'textStyle',
  heading: 'heading',
  cloze: 'cloze',
  tts: 'tts',
  link: 'link',
  codeBlock: 'codeBlock',
  math: 'math',
} as const
export type FormatType = (typeof FormatType)[keyof typeof FormatType]
