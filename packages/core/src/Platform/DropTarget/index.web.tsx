import { useDropzone } from 'react-dropzone'
import { View } from 'react-native'
import type { DropTarget as Contract } from './types'

/** Browsers know few files by their type: the ending of the name decides. */
const ANY_TYPE = 'application/octet-stream'

export const DropTarget: Contract = ({ extensions, isEnabled, onDrop, renderHint, style, children }) => {
  const { getRootProps, isDragActive } = useDropzone({
    accept: { [ANY_TYPE]: [...extensions] },
    disabled: !isEnabled,
    noClick: true,
    noKeyboard: true,
    // Text fields take pasted pictures by themselves.
    noPaste: true,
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
  return (
    // Only listens: what is laid out is the view.
    <div {...getRootProps({ tabIndex: undefined, role: undefined })} style={{ display: 'contents' }}>
      <View style={style}>
        {children}
        {isDragActive && renderHint?.()}
      </View>
    </div>
  )
}
