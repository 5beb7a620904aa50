import { crc32 } from 'node:zlib'

/** The rotation that a camera notes, in the one form that the reader finds: 6 asks for a quarter turn to the right. */
export const createOrientation = (orientation: number) =>
  Buffer.from(
    `4d4d 002a 00000008 0001 0112 0003 00000001 000${orientation}0000 00000000`.replaceAll(' ', ''),
    'hex',
  )

export function createPngChunk(type: string, data: Uint8Array) {
  const content = Buffer.concat([Buffer.from(type, 'latin1'), data])
  const chunk = Buffer.alloc(content.length + 8)
  chunk.writeUInt32BE(data.length, 0)
  content.copy(chunk, 4)
  chunk.writeUInt32BE(crc32(content), content.length + 4)
  return chunk
}

const EXIF_SEGMENT = Buffer.from('ffe10022457869660000', 'hex')
/** The length of the file's signature and first header. */
const PNG_START = 33

/** Orientations by the number of quarter turns to the right. */
export const ORIENTATIONS = [1, 6, 3, 8]

/**
 * Notes the rotation at the very start of the file, the only place in which the reader looks for it. Many cameras write
 * it elsewhere or in the other byte order, and the labels would lie on their side.
 */
export function tellOrientation(file: Uint8Array, orientation = 1): Uint8Array {
  if (orientation < 2 || orientation > 8) return file
  const note = createOrientation(orientation)
  const isPng = file[0] === 0x89
  const place = isPng ? PNG_START : 2
  const segments = isPng ? [createPngChunk('eXIf', note)] : [EXIF_SEGMENT, note]
  return Buffer.concat([file.subarray(0, place), ...segments, file.subarray(place)])
}
