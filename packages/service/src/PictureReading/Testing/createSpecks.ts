import { encodePng } from '../encodePng.ts'

const SIDE = 1700
const SHARE = 0.1

/** A picture that keeps the reader busy for minutes: each speck could be a letter. */
export function createSpecks(): Buffer {
  const data = Uint8Array.from({ length: SIDE * SIDE }, () => (Math.random() < SHARE ? 0 : 255))
  return encodePng({ data, width: SIDE, height: SIDE }, {})
}
