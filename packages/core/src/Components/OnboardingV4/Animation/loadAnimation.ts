import type { VectorAnimationSource } from '@core/Platform/VectorAnimation/types'
import { strFromU8, unzipSync } from 'fflate'
import { array, create, number, object, string, type } from 'superstruct'

const AnimationSchema = type({
  v: string(),
  fr: number(),
  ip: number(),
  op: number(),
  w: number(),
  h: number(),
  layers: array(object()),
  assets: array(object()),
})

/** A compressed animation is an archive with a manifest and one or more animations. */
const ANIMATION_IN_ARCHIVE = /^(a|animations)\/.+\.json$/

function readText(bytes: Uint8Array): string {
  const isArchive = bytes[0] === 0x50 && bytes[1] === 0x4b
  if (!isArchive) return strFromU8(bytes)
  const files = unzipSync(bytes, { filter: ({ name }) => ANIMATION_IN_ARCHIVE.test(name) })
  const [first] = Object.values(files)
  if (!first) throw new Error('The archive holds no animation')
  return strFromU8(first)
}

/** Reads an animation, in plain or in compressed form. */
export async function loadAnimation(url: string): Promise<VectorAnimationSource> {
  const response = await fetch(url)
  if (!response.ok) throw new Error(`The animation was answered with ${response.status}`)
  return create(JSON.parse(readText(new Uint8Array(await response.arrayBuffer()))), AnimationSchema)
}
