import { FormatType } from '../Messages/FormatType'

/** The toolbar's actions: formats and other tools. The user's settings are stored by these names. */
export const ToolbarAction = {
  ...FormatType,
  /** Opens the bar with the colours. Not "highlight", which is the name of the format. */
  highlight: 'customHighlight',
  aiTemplates: 'customAITemplates',
  picture: 'customPicture',
  canvas: 'customCanvas',
  imageOcclusion: 'imageOcclusion',
  scanText: 'customScanText',
} as const
export type ToolbarAction = (typeof ToolbarAction)[keyof typeof ToolbarAction]
