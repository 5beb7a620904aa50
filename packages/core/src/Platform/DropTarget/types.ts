import type { ReactElement, ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type DroppedFile = { uri: string; name: string; type: string; size: number }

/** Why a file was rejected. */
export enum FileErrorCode {
  FileInvalidType = 'file-invalid-type',
  FileTooLarge = 'file-too-large',
  FileTooSmall = 'file-too-small',
  TooManyFiles = 'too-many-files',
}

export type FileRejection = { codes: readonly string[] }

export type DropTargetProps = {
  /** With the dot, such as ".pdf". */
  extensions: readonly string[]
  isEnabled: boolean
  onDrop: (files: DroppedFile[], rejections: FileRejection[]) => void
  /** Shown while a file is dragged over the target. */
  renderHint?: () => ReactNode
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Accepts files that are dropped on its content. */
export type DropTarget = (props: DropTargetProps) => ReactElement
