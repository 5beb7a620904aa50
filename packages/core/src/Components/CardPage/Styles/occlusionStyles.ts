import {
  IO_CARD_MASK_CLASS_NAMES as CLASS,
  IO_CARD_MASK_COLORS as COLOR,
  getIOCardMaskUnderlayStrokeWidth,
  IO_CARD_MASK_BORDER_RADIUS,
  IO_CARD_MASK_DIMENSIONS,
  IO_CARD_MASK_TABLET_MIN_WIDTH,
  IO_WEB_CARD_MASK_DIMENSIONS,
  type MaskDimensions,
} from '@core/Components/ImageOcclusion/Appearance/cardMasks'
import { IS_WEB } from '@core/Platform/Flags'

export const CARD_MASK_DIMENSIONS = IS_WEB ? IO_WEB_CARD_MASK_DIMENSIONS : IO_CARD_MASK_DIMENSIONS

const getWidths = ({ borderWidth, primaryOutlineWidth, subOutlineWidth, shadowOffsetY }: MaskDimensions) => {
  const primary = getIOCardMaskUnderlayStrokeWidth(borderWidth, primaryOutlineWidth)
  const sub = getIOCardMaskUnderlayStrokeWidth(borderWidth, subOutlineWidth)
  return `
.io_svg .${CLASS.primaryMask}, .io_svg .${CLASS.subMask} { stroke-width: ${borderWidth}px; }
.io_svg .${CLASS.primaryOutline}, .io_svg .${CLASS.primaryShadow} { stroke-width: ${primary}px; }
.io_svg .${CLASS.subOutline}, .io_svg .${CLASS.subShadow} { stroke-width: ${sub}px; }
.io_svg .${CLASS.primaryShadow}, .io_svg .${CLASS.subShadow} { translate: 0 ${shadowOffsetY}px; }`
}

/** Masks over a picture. The page's script adapts the widths to the picture's scale. */
export const getOcclusionStyles = (fontStack: string) => `
.io_svg svg { display: block; width: auto; height: auto; max-width: 100%; max-height: 75vh; margin: 0 auto; border-radius: 12px; }
.io_svg .${CLASS.primaryMask}, .io_svg .${CLASS.subMask} { stroke: ${COLOR.border}; vector-effect: non-scaling-stroke; rx: ${IO_CARD_MASK_BORDER_RADIUS}; ry: ${IO_CARD_MASK_BORDER_RADIUS}; }
.io_svg .${CLASS.primaryMask} { fill: ${COLOR.primary}; }
.io_svg .${CLASS.subMask} { fill: ${COLOR.subMaskFill}; }
.io_svg .${CLASS.primaryQuestion} { dominant-baseline: central; alignment-baseline: central; text-anchor: middle; fill: ${COLOR.question}; font-family: ${fontStack}; font-weight: 700; line-height: 1; pointer-events: none; }
.io_svg .${CLASS.primaryOutline}, .io_svg .${CLASS.subOutline}, .io_svg .${CLASS.primaryShadow}, .io_svg .${CLASS.subShadow} { fill: none; pointer-events: none; rx: ${IO_CARD_MASK_BORDER_RADIUS}; ry: ${IO_CARD_MASK_BORDER_RADIUS}; }
.io_svg .${CLASS.primaryOutline} { stroke: ${COLOR.primary}; }
.io_svg .${CLASS.subOutline} { stroke: ${COLOR.subMaskFill}; }
.io_svg .${CLASS.primaryShadow}, .io_svg .${CLASS.subShadow} { stroke: ${COLOR.shadow}; }
${getWidths(CARD_MASK_DIMENSIONS.mobile)}
@media (min-width: ${IO_CARD_MASK_TABLET_MIN_WIDTH}px) {${getWidths(CARD_MASK_DIMENSIONS.tablet)}
}`
