import { requireNativeView } from 'expo'
import { useState } from 'react'
import type { NativeSyntheticEvent, ViewProps } from 'react-native'
import { type DropTarget as Contract, type DroppedFile, FileErrorCode } from './types'

type NativeProps = ViewProps & {
  /** Without the dot. */
  extensions: string[]
  isEnabled: boolean
  onHover: (event: NativeSyntheticEvent<{ isHovered: boolean }>) => void
  onDrop: (event: NativeSyntheticEvent<{ files: DroppedFile[] }>) => void
}

const NativeDropTarget = requireNativeView<NativeProps>('TavoDropTarget')

const INVALID_TYPE = { codes: [FileErrorCode.FileInvalidType] }

export const DropTarget: Contract = ({ extensions, isEnabled, onDrop, renderHint, style, children }) => {
  const [isHovered, setIsHovered] = useState(false)
  const checkIsAccepted = ({ name }: DroppedFile) =>
    extensions.some(extension => name.toLowerCase().endsWith(extension))

  return (
    <NativeDropTarget
      style={style}
      extensions={extensions.map(extension => extension.slice(1))}
      isEnabled={isEnabled}
      onHover={({ nativeEvent }) => setIsHovered(nativeEvent.isHovered)}
      onDrop={({ nativeEvent: { files } }) => {
        const rejected = files.filter(file => !checkIsAccepted(file))
        onDrop(
          files.filter(checkIsAccepted),
          rejected.map(() => INVALID_TYPE),
        )
      }}
    >
      {children}
      {isHovered && renderHint?.()}
    </NativeDropTarget>
  )
}
