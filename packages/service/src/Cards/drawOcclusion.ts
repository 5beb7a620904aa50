import { escapeAttribute } from './escapeAttribute.ts'
import type { Mask, Occlusion, Picture } from './NoteContent.ts'

/** The picture under its masks. The answer lifts those of the asked group. */
export function drawOcclusion(picture: Picture, io: Occlusion, group: number, isAnswer: boolean) {
  const { width, height } = picture
  const masks = io.masks
    .filter(mask => (mask.group === group ? !isAnswer : io.hideAll))
    .map(mask => drawMask(mask, mask.group === group ? 'io_mask' : 'io_sub_mask'))
    .join('')
  const image = `<image href="${escapeAttribute(picture.url)}" width="${width}" height="${height}"></image>`
  return `<div class="io_svg"><svg viewBox="0 0 ${width} ${height}">${image}${masks}</svg></div>`
}

function drawMask({ x, y, width, height, angle }: Mask, className: string) {
  const turn = angle ? ` transform="rotate(${angle} ${x + width / 2} ${y + height / 2})"` : ''
  return `<rect class="${className}" x="${x}" y="${y}" width="${width}" height="${height}"${turn}></rect>`
}
