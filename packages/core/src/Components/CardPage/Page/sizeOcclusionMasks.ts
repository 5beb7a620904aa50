import {
  IO_CARD_MASK_CLASS_NAMES as CLASS,
  getIOCardMaskUnderlayStrokeWidth,
  IO_CARD_MASK_BORDER_RADIUS,
  IO_CARD_MASK_TABLET_MIN_WIDTH,
  type MaskDimensions,
} from '../../ImageOcclusion/Appearance/cardMasks'
import type { CardPageSettings } from './CardPageSettings'

/** How many units of the drawing make one pixel on the screen. */
function getUnitsPerPixel(svg: Element) {
  const drawnWidth = svg.getBoundingClientRect().width
  const ownWidth =
    (svg instanceof SVGSVGElement && svg.viewBox.baseVal?.width) || Number(svg.getAttribute('width')) || 0
  return drawnWidth > 0 && ownWidth > 0 ? ownWidth / drawnWidth : 1
}

function sizeMasks(drawing: Element, dimensions: MaskDimensions) {
  const svg = drawing instanceof SVGSVGElement ? drawing : (drawing.querySelector('svg') ?? drawing)
  const unit = getUnitsPerPixel(svg)
  const { borderWidth, primaryOutlineWidth, subOutlineWidth, shadowOffsetY } = dimensions
  const primaryUnderlay = getIOCardMaskUnderlayStrokeWidth(borderWidth, primaryOutlineWidth)
  const subUnderlay = getIOCardMaskUnderlayStrokeWidth(borderWidth, subOutlineWidth)
  const radius = String(unit * IO_CARD_MASK_BORDER_RADIUS)

  const size = (className: string, strokeWidth: number, offsetY = 0) => {
    for (const layer of svg.querySelectorAll<SVGElement>(`.${className}`)) {
      // The browser scales strokes with the drawing, so the width is given in units of the drawing.
      layer.style.vectorEffect = 'none'
      layer.style.strokeWidth = `${unit * strokeWidth}px`
      // The shadow falls down on screen, so it is moved before the rotation of its mask is applied.
      if (offsetY) layer.style.translate = `0 ${unit * offsetY}px`
      layer.setAttribute('rx', radius)
      layer.setAttribute('ry', radius)
      layer.style.setProperty('rx', radius)
      layer.style.setProperty('ry', radius)
    }
  }
  size(CLASS.primaryMask, borderWidth)
  size(CLASS.subMask, borderWidth)
  size(CLASS.primaryOutline, primaryUnderlay)
  size(CLASS.subOutline, subUnderlay)
  size(CLASS.primaryShadow, primaryUnderlay, shadowOffsetY)
  size(CLASS.subShadow, subUnderlay, shadowOffsetY)
}

/** Keeps borders, shadows and corners of masks the same on screen, whatever the scale of their picture. */
export function sizeOcclusionMasks({ mobile, tablet }: CardPageSettings['maskDimensions']) {
  const drawings = document.querySelectorAll('.io_svg')
  if (drawings.length === 0) return

  const sizeAll = () => {
    const isWide = window.matchMedia(`(min-width: ${IO_CARD_MASK_TABLET_MIN_WIDTH}px)`).matches
    for (const drawing of drawings) sizeMasks(drawing, isWide ? tablet : mobile)
  }
  sizeAll()
  window.addEventListener('load', sizeAll)
  window.addEventListener('resize', sizeAll)
}
