/** How a camera was held, in the one form in which the reader finds it: 6 asks for a quarter turn to the right. */
export const createOrientation = (orientation: number) =>
  Buffer.from(
    `4d4d 002a 00000008 0001 0112 0003 00000001 000${orientation}0000 00000000`.replaceAll(' ', ''),
    'hex',
  )

const EXIF_SEGMENT = Buffer.from('ffe10022457869660000', 'hex')

/**
 * A JPEG with the turn of its camera noted at its very start, the one place in which the reader looks for it. Many
 * cameras write it elsewhere or in the other byte order, and the labels would lie on their side.
 */
export function tellOrientation(file: Uint8Array, orientation = 1): Uint8Array {
  if (orientation < 2 || orientation > 8) return file
  const [start, rest] = [file.subarray(0, 2), file.subarray(2)]
  return Buffer.concat([start, EXIF_SEGMENT, createOrientation(orientation), rest])
}
