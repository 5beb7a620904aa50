import { useEffect, useState } from 'react'
import { useDropzone } from 'react-dropzone'
import { StyleSheet, View } from 'react-native'
import type { DropTarget as Contract } from './types'

/** Browsers know few files by their type: the ending of the name decides. */
const ANY_TYPE = 'application/octet-stream'

/** Whether something is being dragged over the page, which keeps what falls beside all targets from replacing it. */
function useDrag() {
  const [isDragged, setIsDragged] = useState(false)
  useEffect(() => {
    // Of its own for each target: react-dropzone's listener is one for all, and goes with the first of them.
    const keepPage = (event: DragEvent) => {
      event.preventDefault()
      setIsDragged(event.type === 'dragover')
    }
    document.addEventListener('dragover', keepPage)
    document.addEventListener('drop', keepPage)
    return () => {
      document.removeEventListener('dragover', keepPage)
      document.removeEventListener('drop', keepPage)
    }
  }, [])
  useEffect(() => {
    if (!isDragged) return
    // Browsers do not always tell that a drag has ended elsewhere. While it lasts, the pointer is silent.
    const end = () => setIsDragged(false)
    document.addEventListener('pointermove', end)
    return () => document.removeEventListener('pointermove', end)
  }, [isDragged])
  return isDragged
}

export const DropTarget: Contract = ({ extensions, isEnabled, onDrop, renderHint, style, children }) => {
  const isDragged = useDrag()
  const { getRootProps, isDragActive } = useDropzone({
    accept: { [ANY_TYPE]: [...extensions] },
    disabled: !isEnabled,
    noClick: true,
    noKeyboard: true,
    // Text fields take pasted pictures by themselves.
    noPaste: true,
    preventDropOnDocument: false,
    onDrop: (files, rejections) =>
      onDrop(
        files.map(file => ({
          uri: URL.createObjectURL(file),
          name: file.name,
          type: file.type,
          size: file.size,
        })),
        rejections.map(({ errors }) => ({ codes: errors.map(({ code }) => code) })),
      ),
  })
  // Only listens: what is laid out is the view, whose buttons and fields work whether it takes files or not.
  const listeners = getRootProps({ tabIndex: undefined, role: undefined, 'aria-disabled': undefined })
  return (
    <div {...listeners} style={{ display: 'contents' }}>
      <View style={style}>
        {children}
        {/* Frames would keep what is dragged over them to themselves. */}
        {isEnabled && isDragged && <View style={StyleSheet.absoluteFill} />}
        {isDragged && isDragActive && renderHint?.()}
      </View>
    </div>
  )
}
