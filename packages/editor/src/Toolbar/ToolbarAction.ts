import { FormatType } from '../Messages/FormatType'

/** What the toolbar can do: the formats, and tools that do more than format. Settings are kept by these names. */
export const ToolbarAction = {
  ...FormatType,
  /** Opens the colours; the format of the text itself is still called "highlight". */
  highlight: 'customHighlight',
  aiTemplates: 'customAITemplates',
  picture: 'customPicture',
  canvas: 'customCanvas',
  imageOcclusion: 'imageOcclusion',
  scanText: 'customScanText',
} as const
export type ToolbarAction = (typeof ToolbarAction)[keyof typeof ToolbarAction]
