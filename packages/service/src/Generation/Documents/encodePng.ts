import { crc32, deflateSync } from 'node:zlib'
import { createOrientation } from '../../PictureReading/tellOrientation.ts'

const SIGNATURE = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a])
/** By colour channels: grey, colour, colour with transparency. */
const COLOUR_TYPES: Readonly<Record<number, number>> = { 1: 0, 3: 2, 4: 6 }

function createChunk(type: string, data: Uint8Array) {
  const content = Buffer.concat([Buffer.from(type, 'latin1'), data])
  const chunk = Buffer.alloc(content.length + 8)
  chunk.writeUInt32BE(data.length, 0)
  content.copy(chunk, 4)
  chunk.writeUInt32BE(crc32(content), content.length + 4)
  return chunk
}

/** What brings a picture upright, by the quarters of a turn to the right. */
const ORIENTATIONS = [1, 6, 3, 8]

type Pixels = { data: Uint8Array | Uint8ClampedArray; width: number; height: number }

/** Pixels of 8 bits a channel as a PNG file, quickly rather than small. It notes by how many degrees it is to be turned. */
export function encodePng({ data: pixels, width, height }: Pixels, degrees: number): Buffer {
  const rowLength = pixels.length / height
  const header = Buffer.alloc(13)
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  header.set([8, COLOUR_TYPES[rowLength / width] ?? 2], 8)
  // Each row begins with its filter, none.
  const rows = Buffer.alloc((rowLength + 1) * height)
  for (let row = 0; row < height; row++) {
    rows.set(pixels.subarray(row * rowLength, (row + 1) * rowLength), row * (rowLength + 1) + 1)
  }
  return Buffer.concat([
    SIGNATURE,
    createChunk('IHDR', header),
    createChunk('eXIf', createOrientation(ORIENTATIONS[degrees / 90] ?? 1)),
    createChunk('IDAT', deflateSync(rows, { level: 1 })),
    createChunk('IEND', new Uint8Array()),
  ])
}
