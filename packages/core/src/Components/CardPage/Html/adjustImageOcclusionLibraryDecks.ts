import {
  IO_CARD_MASK_CLASS_NAMES as CLASS,
  IO_CARD_MASK_QUESTION_DY,
  IO_CARD_MASK_QUESTION_FONT_SIZE_FACTOR,
  IO_CARD_MASK_QUESTION_TEXT,
} from '@core/Components/ImageOcclusion/Appearance/cardMasks'
import type { HTMLElement } from 'node-html-parser'
import { CARD_CLASS } from '../classNames'
import { changeTree, createElement } from './changeTree'

const RADIUS = '8'

function round(element: HTMLElement) {
  element.setAttribute('rx', RADIUS)
  element.setAttribute('ry', RADIUS)
}

function createLayer(mask: HTMLElement, className: string) {
  const layer = createElement(mask.outerHTML)
  layer.classList.remove(CLASS.primaryMask)
  layer.classList.remove(CLASS.subMask)
  layer.classList.add(className)
  layer.setAttribute('aria-hidden', 'true')
  layer.setAttribute('pointer-events', 'none')
  return layer.outerHTML
}

function createQuestion(mask: HTMLElement) {
  const [x, y, width, height] = ['x', 'y', 'width', 'height'].map(name =>
    Number.parseFloat(mask.getAttribute(name) ?? ''),
  )
  if (x === undefined || y === undefined || width === undefined || height === undefined) return ''
  if (![x, y, width, height].every(Number.isFinite)) return ''

  const transform = mask.getAttribute('transform')
  const attributes = {
    class: CLASS.primaryQuestion,
    x: x + width / 2,
    y: y + height / 2,
    dy: IO_CARD_MASK_QUESTION_DY,
    'font-size': Math.min(width, height) * IO_CARD_MASK_QUESTION_FONT_SIZE_FACTOR,
    'aria-hidden': true,
    'pointer-events': 'none',
    ...(transform && { transform }),
  }
  const question = createElement(`<text>${IO_CARD_MASK_QUESTION_TEXT}</text>`)
  for (const [name, value] of Object.entries(attributes)) question.setAttribute(name, String(value))
  return question.outerHTML
}

/** The shadow and outline lie under a mask, the question mark of an asked mask over it. */
function drawMask(mask: HTMLElement, shadowClass: string, outlineClass: string, isAsked: boolean) {
  round(mask)
  if (!mask.previousElementSibling?.classList.contains(outlineClass)) {
    mask.insertAdjacentHTML('beforebegin', createLayer(mask, shadowClass) + createLayer(mask, outlineClass))
  }
  if (isAsked && !mask.nextElementSibling?.classList.contains(CLASS.primaryQuestion)) {
    mask.insertAdjacentHTML('afterend', createQuestion(mask))
  }
}

const USED = new RegExp([CLASS.primaryMask, CLASS.subMask, 'io-overlay', 'io-revl-btn'].join('|'))

const move = (part: HTMLElement | null, target: HTMLElement | null) => {
  if (!part || !target || part === target) return
  part.remove()
  target.appendChild(part)
}

/** Styles the masks of image occlusion, and lays out occlusion cards that were imported from other apps. */
export function adjustImageOcclusionLibraryDecks(html: string) {
  if (!USED.test(html)) return html
  return changeTree(html, page => {
    move(page.getElementById('io-overlay'), page.getElementById('io-original'))
    move(page.getElementById('io-revl-btn'), page.querySelector(`.${CARD_CLASS}`))
    for (const mask of page.querySelectorAll(`.${CLASS.primaryMask}`)) {
      drawMask(mask, CLASS.primaryShadow, CLASS.primaryOutline, true)
    }
    for (const mask of page.querySelectorAll(`.${CLASS.subMask}`)) {
      drawMask(mask, CLASS.subShadow, CLASS.subOutline, false)
    }
  })
}
