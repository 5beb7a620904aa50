import type { ReactElement, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** An animation in Lottie's JSON form. */
export type VectorAnimationSource = {
  v: string
  /** Frames a second. */
  fr: number
  /** The first and the last frame. */
  ip: number
  op: number
  w: number
  h: number
  layers: object[]
  assets: object[]
}

export type ColorFilter = { keypath: string; color: string }

type VectorAnimationHandle = { play: () => void }

export type VectorAnimationProps = {
  ref?: Ref<VectorAnimationHandle>
  source: VectorAnimationSource
  shouldAutoplay: boolean
  shouldLoop: boolean
  /** Holds one frame, by its place between 0 and 1, instead of moving. */
  stillAt?: number
  width: number | '100%'
  height: number | '100%'
  style?: StyleProp<ViewStyle>
  resizeMode: 'contain' | 'cover'
  speed: number
  /** Recolours the layers of that name, or every layer for "*". */
  colorFilters?: ColorFilter[]
  onAnimationFinish?: () => void
}

export type VectorAnimation = (props: VectorAnimationProps) => ReactElement
