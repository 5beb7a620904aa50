/**
 * A JPEG with the turn of its camera noted at its very start, the one form and place in which the reader finds it.
 * Many cameras write it elsewhere or in the other byte order, and the labels would lie on their side.
 */
export function tellOrientation(file: Uint8Array, orientation = 1): Uint8Array {
  if (orientation < 2 || orientation > 8) return file
  const exif = Buffer.from(
    `ffe1 0022 457869660000 4d4d 002a 00000008 0001 0112 0003 00000001 000${orientation}0000 00000000`.replaceAll(
      ' ',
      '',
    ),
    'hex',
  )
  const [start, rest] = [file.subarray(0, 2), file.subarray(2)]
  return Buffer.concat([start, exif, rest])
}
