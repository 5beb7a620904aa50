import { Radius } from '../../Tokens/Radius'

/** A number is the side length in points. */
export type AILoaderSize = 'S' | 'M' | number

export function getAILoaderSize(size: AILoaderSize): number {
  return typeof size === 'number' ? size : { S: 24, M: 32 }[size]
}

export function getAILoaderOutlineSize(size: AILoaderSize): number {
  return typeof size === 'number' ? 2 * size : { S: 32, M: 64 }[size]
}

export const getOutlineRadius = (size: AILoaderSize): Radius => (size === 'S' ? Radius.M : Radius.L)
