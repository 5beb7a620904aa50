import type { Mask } from '../../Cards/NoteContent.ts'
import { splitClozes } from '../../Cards/splitClozes.ts'

/** A mask over a picture is written as a hidden word: "image-occlusion:rect:left=.1:top=.2:width=.3:height=.1:oi=1". */
const PREFIX = 'image-occlusion:'

export const checkIsOcclusion = (field: string) => field.includes(PREFIX)

interface Box {
  x: number
  y: number
  width: number
  height: number
}

const toBox = (shape: string, values: ReadonlyMap<string, string>): Box | undefined => {
  const get = (name: string) => Number(values.get(name) ?? 0)
  const [x, y] = [get('left'), get('top')]
  if (shape === 'rect') return { x, y, width: get('width'), height: get('height') }
  if (shape === 'ellipse') return { x, y, width: 2 * get('rx'), height: 2 * get('ry') }
  if (shape !== 'polygon') return undefined
  const points = (values.get('points') ?? '')
    .trim()
    .split(/\s+/)
    .map(point => point.split(',').map(Number))
  const [xs, ys] = [points.map(([px = 0]) => px), points.map(([, py = 0]) => py)]
  const [left, top] = [Math.min(...xs), Math.min(...ys)]
  return { x: left, y: top, width: Math.max(...xs) - left, height: Math.max(...ys) - top }
}

/** The file turns a mask about its upper left corner, ours turn about their centre. */
function moveTurned({ x, y, width, height }: Box, angle: number): Box {
  const [sine, cosine] = [Math.sin((angle * Math.PI) / 180), Math.cos((angle * Math.PI) / 180)]
  return {
    x: x + (width * cosine - height * sine - width) / 2,
    y: y + (width * sine + height * cosine - height) / 2,
    width,
    height,
  }
}

/** The masks with their lengths in pixels. Every shape becomes the box around it, as our masks are boxes. */
export function convertOcclusion(field: string, picture: { width: number; height: number }) {
  const masks: Mask[] = []
  let hideAll = false
  for (const part of splitClozes(field)) {
    const content = typeof part === 'string' ? '' : part.text
    if (typeof part === 'string' || !content.startsWith(PREFIX)) continue
    const [shape = '', ...properties] = content.slice(PREFIX.length).split(':')
    const values = new Map(
      properties.map((property): [string, string] => {
        const [name = '', value = ''] = property.split('=')
        return [name, value]
      }),
    )
    const box = toBox(shape, values)
    if (!box || !Object.values(box).every(Number.isFinite) || !(box.width > 0 && box.height > 0)) continue
    hideAll ||= values.get('oi') === '1'
    const angle = Number(values.get('angle')) || 0
    const { x, y, width, height } = moveTurned(
      {
        x: box.x * picture.width,
        y: box.y * picture.height,
        width: box.width * picture.width,
        height: box.height * picture.height,
      },
      angle,
    )
    masks.push({
      group: part.number,
      x: Math.round(x),
      y: Math.round(y),
      width: Math.max(1, Math.round(width)),
      height: Math.max(1, Math.round(height)),
      angle,
    })
  }
  return { hideAll, masks }
}
