/** The look of masks on a card. The card page uses these values too, so this file must not import React. */

/** The classes of the rectangles over a card's picture. */
export const IO_CARD_MASK_CLASS_NAMES = {
  /** The mask that this card asks for. */
  primaryMask: 'io_mask',
  /** Any other mask. */
  subMask: 'io_sub_mask',
  primaryOutline: 'io_mask_outline',
  subOutline: 'io_sub_mask_outline',
  primaryShadow: 'io_mask_shadow',
  subShadow: 'io_sub_mask_shadow',
  primaryQuestion: 'io_mask_question',
} as const

export const IO_CARD_MASK_COLORS = {
  border: '#FFFFFF',
  primary: '#009DFF',
  builderFill: 'rgba(0, 157, 255, 0.3)',
  builderBorder: '#007EFA',
  question: '#FFFFFF',
  subMaskFill: '#99999B',
  shadow: 'rgba(0, 0, 0, 0.14)',
} as const

export const IO_CARD_MASK_QUESTION_TEXT = '?'
/** As a share of the mask's shorter side. */
export const IO_CARD_MASK_QUESTION_FONT_SIZE_FACTOR = 0.48
export const IO_CARD_MASK_QUESTION_DY = '0.09em'

/** Widths in screen pixels, independent of the picture's size. */
export type MaskDimensions = {
  borderWidth: number
  primaryOutlineWidth: number
  subOutlineWidth: number
  shadowOffsetY: number
}

const PHONE_DIMENSIONS: MaskDimensions = {
  borderWidth: 1,
  primaryOutlineWidth: 1,
  subOutlineWidth: 1,
  shadowOffsetY: 1,
}

export const IO_CARD_MASK_DIMENSIONS = {
  mobile: PHONE_DIMENSIONS,
  tablet: { borderWidth: 4, primaryOutlineWidth: 2, subOutlineWidth: 1, shadowOffsetY: 3 },
} satisfies Record<string, MaskDimensions>

export const IO_WEB_CARD_MASK_DIMENSIONS = {
  mobile: PHONE_DIMENSIONS,
  tablet: { borderWidth: 2, primaryOutlineWidth: 1, subOutlineWidth: 1, shadowOffsetY: 2 },
} satisfies Record<string, MaskDimensions>

/** From this width of the card page on, in pixels, the tablet's values apply. */
export const IO_CARD_MASK_TABLET_MIN_WIDTH = 768
export const IO_CARD_MASK_BORDER_RADIUS = 4

export const IO_BUILDER_REVIEW_PREVIEW_MASK_DIMENSIONS: MaskDimensions = {
  borderWidth: 1,
  primaryOutlineWidth: 0.5,
  subOutlineWidth: 0.5,
  shadowOffsetY: 1,
}
export const IO_WEB_BUILDER_REVIEW_PREVIEW_MASK_DIMENSIONS: MaskDimensions = {
  borderWidth: 0.5,
  primaryOutlineWidth: 0.25,
  subOutlineWidth: 0.25,
  shadowOffsetY: 0.5,
}

export const getIOCardMaskOutlineWidth = (dimensions: MaskDimensions, isPrimary: boolean) =>
  isPrimary ? dimensions.primaryOutlineWidth : dimensions.subOutlineWidth

/** The outline and the shadow lie under the mask, so that only their outer edges show around its border. */
export const getIOCardMaskUnderlayStrokeWidth = (borderWidth: number, outlineWidth: number) =>
  borderWidth + 2 * outlineWidth
