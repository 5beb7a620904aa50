import { extname } from 'node:path'
import { readPictureInfo } from '../Notes/readPictureInfo.ts'

const SOUNDS: Readonly<Record<string, string>> = {
  '.mp3': 'audio/mpeg',
  '.m4a': 'audio/mp4',
  '.mp4': 'audio/mp4',
  '.aac': 'audio/aac',
  '.ogg': 'audio/ogg',
  '.oga': 'audio/ogg',
  '.opus': 'audio/ogg',
  '.wav': 'audio/wav',
  '.flac': 'audio/flac',
  '.webm': 'audio/webm',
}
const SVG_SIZE = { width: 300, height: 150 }
const SVG_HEAD = 4096
const AVIF_HEAD = 4096

/** Larger files are left out, as the app would not take them either. */
export const LARGEST_MEDIA = 10 * 1024 * 1024

/** Reads a file of a package as a picture or a sound. Null when cards can't show it. */
export function readMedia(name: string, data: Uint8Array) {
  const sound = SOUNDS[extname(name).toLowerCase()]
  if (sound) return { type: sound, width: 0, height: 0 }
  return readPictureInfo(data) ?? readBitmap(data) ?? readAvif(data) ?? readSvg(data)
}

/** Written by old Windows programs. The height is negative when the file begins with the picture's top row. */
function readBitmap(data: Uint8Array) {
  if (data.length < 26 || data[0] !== 0x42 || data[1] !== 0x4d) return null
  const view = new DataView(data.buffer, data.byteOffset, data.byteLength)
  return { type: 'image/bmp', width: view.getInt32(18, true), height: Math.abs(view.getInt32(22, true)) }
}

/** The file names the sizes of the picture, its preview and its parts. The largest is that of the picture. */
function readAvif(data: Uint8Array) {
  const head = Buffer.from(data.buffer, data.byteOffset, Math.min(data.length, AVIF_HEAD))
  if (!/^ftypavi[fs]/.test(head.toString('latin1', 4, 12))) return null
  let [width, height] = [0, 0]
  for (const { index } of head.toString('latin1').matchAll(/ispe.{12}/gs)) {
    width = Math.max(width, head.readUInt32BE(index + 8))
    height = Math.max(height, head.readUInt32BE(index + 12))
  }
  return width && height ? { type: 'image/avif', width, height } : null
}

/** A drawing says its size in its first tag, if at all. */
function readSvg(data: Uint8Array) {
  const head = new TextDecoder().decode(data.subarray(0, SVG_HEAD))
  const tag = /<svg\b[^>]*>/i.exec(head)?.[0]
  if (!tag) return null
  const read = (name: string) =>
    Number.parseFloat(new RegExp(`\\s${name}=["']([\\d.]+)(?:px)?["']`).exec(tag)?.[1] ?? '')
  const [, , boxWidth, boxHeight] = (/\sviewBox=["']([^"']+)["']/.exec(tag)?.[1] ?? '')
    .trim()
    .split(/[\s,]+/)
    .map(Number)
  const width = Math.round(read('width') || boxWidth || SVG_SIZE.width)
  const height = Math.round(read('height') || boxHeight || SVG_SIZE.height)
  return { type: 'image/svg+xml', width, height }
}
