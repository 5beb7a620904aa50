import type { ReactElement, ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type DroppedFile = { uri: string; name: string; type: string; size: number }

/** Why a file is not taken. */
export enum FileErrorCode {
  FileInvalidType = 'file-invalid-type',
  FileTooLarge = 'file-too-large',
  FileTooSmall = 'file-too-small',
  TooManyFiles = 'too-many-files',
}

export type FileRejection = { codes: readonly string[] }

export type DropTargetProps = {
  /** With their dot, such as ".pdf". */
  extensions: readonly string[]
  isEnabled: boolean
  onDrop: (files: DroppedFile[], rejections: FileRejection[]) => void
  /** While a file is held over it. */
  renderHint?: () => ReactNode
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Takes files that are dragged onto what stands in it. */
export type DropTarget = (props: DropTargetProps) => ReactElement
