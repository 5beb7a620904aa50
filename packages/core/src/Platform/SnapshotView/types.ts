import type { ReactElement, ReactNode, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** By the view's `mode`: the picture's address on the device, or its bytes as base64 text. */
export type Snapshot = { tmpfile: string; base64?: undefined } | { base64: string; tmpfile?: undefined }

export type SnapshotViewHandle = { takeSnapshot: () => Promise<Snapshot> }

export type SnapshotViewProps = {
  ref?: Ref<SnapshotViewHandle>
  /** PNG unless told otherwise. */
  format?: 'png' | 'jpg'
  /** Of a JPEG, up to 1. */
  quality?: number
  mode?: 'tmpfile'
  /** In pixels, with the sides of the view. Unless given, the picture is as sharp as the screen. */
  pictureSize?: { width: number; height: number }
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Makes pictures of what stands in it. */
export type SnapshotView = (props: SnapshotViewProps) => ReactElement
