import type { Corner } from '../constants'

/** Drawn twice, with a white edge, so that the cursor is visible on any picture. */
const createCursor = (path: string, angle = 0) =>
  `data:image/svg+xml;base64,${btoa(
    `<svg xmlns="http://www.w3.org/2000/svg" width="24" height="24" viewBox="0 0 24 24" fill="none" stroke-linecap="round" stroke-linejoin="round"><g transform="rotate(${angle} 12 12)"><path d="${path}" stroke="#fff" stroke-width="4.5"/><path d="${path}" stroke="#151515" stroke-width="1.8"/></g></svg>`,
  )}`

const HAND =
  'M8 12.5V6.2a1.3 1.3 0 0 1 2.6 0V11M10.6 11V4.8a1.3 1.3 0 0 1 2.6 0V11M13.2 11V5.8a1.3 1.3 0 0 1 2.6 0V12M15.8 12V8.2a1.3 1.3 0 0 1 2.6 0V14.5c0 3.6-2.3 6-5.6 6-2.9 0-4.3-1.2-5.6-3.5L5 13.2a1.3 1.3 0 0 1 2.2-1.3L8 13'
const TURN =
  'M5.5 12a6.5 6.5 0 0 1 11.3-4.4L19 10M19 5.5V10h-4.5M18.5 12a6.5 6.5 0 0 1-11.3 4.4L5 14M5 18.5V14h4.5'
const STRETCH = 'M12 4v16M8.5 7.5 12 4l3.5 3.5M8.5 16.5 12 20l3.5-3.5'

export const MOVE_CURSOR_BASE64 = createCursor(HAND)
export const ROTATION_CURSOR_BASE64 = createCursor(TURN)
export const RESIZE_CURSOR_BASE64 = {
  ns: createCursor(STRETCH),
  ew: createCursor(STRETCH, 90),
  nwse: createCursor(STRETCH, -45),
  nesw: createCursor(STRETCH, 45),
}

/** The cursor's hot spot is the middle of the drawing. */
export function getCursorCSS(uri: string) {
  return `url(${uri}) 12 12, pointer`
}

/** The cursor for a corner handle of a mask turned by `rotation`, in radians. */
export function generateResizingCursor(rotation: number, placement: Corner | (string & {})): string {
  const degrees = ((((rotation * 180) / Math.PI) % 360) + 360) % 360
  const eighth = Math.round(degrees / 45) % 4
  const { ns, ew, nwse, nesw } = RESIZE_CURSOR_BASE64
  const isRising = placement === 'bottomLeft' || placement === 'topRight'
  const isFalling = placement === 'bottomRight' || placement === 'topLeft'
  const cursor = isRising
    ? [nesw, ew, nwse, ns][eighth]
    : isFalling
      ? [nwse, ns, nesw, ew][eighth]
      : undefined
  return cursor ? getCursorCSS(cursor) : ''
}
