import type { ColorFilter, VectorAnimationSource } from './types'

type Node = { [name: string]: unknown }

const isNode = (value: unknown): value is Node => typeof value === 'object' && value !== null

function toChannels(color: string): number[] {
  const channels = color.match(/[0-9a-f]{2}/gi) ?? []
  return channels.slice(0, 3).map(hex => Number.parseInt(hex, 16) / 255)
}

function paint(node: unknown, channels: number[]) {
  if (!isNode(node)) return
  const isPaint = node.ty === 'fl' || node.ty === 'st'
  if (isPaint) node.c = { a: 0, k: [...channels, 1] }
  else for (const child of Object.values(node)) paint(child, channels)
}

/** A recoloured copy of the animation. A copy, since the player changes the object that it gets. */
export function recolor(source: VectorAnimationSource, filters: ColorFilter[]): VectorAnimationSource {
  const copy = structuredClone(source)
  for (const { keypath, color } of filters)
    for (const layer of copy.layers)
      if (keypath === '*' || ('nm' in layer && layer.nm === keypath)) paint(layer, toChannels(color))
  return copy
}
