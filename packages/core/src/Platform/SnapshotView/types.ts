import type { ReactElement, ReactNode, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** Depends on `mode`: the file's address, or its bytes as base64. */
export type Snapshot = { tmpfile: string; base64?: undefined } | { base64: string; tmpfile?: undefined }

export type SnapshotViewHandle = { takeSnapshot: () => Promise<Snapshot> }

export type SnapshotViewProps = {
  ref?: Ref<SnapshotViewHandle>
  /** PNG by default. */
  format?: 'png' | 'jpg'
  /** For JPEG, from 0 to 1. */
  quality?: number
  mode?: 'tmpfile'
  /** In pixels, with the view's proportions. By default the screen's resolution. */
  pictureSize?: { width: number; height: number }
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Can take pictures of its content. */
export type SnapshotView = (props: SnapshotViewProps) => ReactElement
