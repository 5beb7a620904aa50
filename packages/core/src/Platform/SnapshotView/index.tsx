import { useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { captureRef } from 'react-native-view-shot'
import type { SnapshotView as Contract, SnapshotViewProps } from './types'

function NativeSnapshotView(props: SnapshotViewProps) {
  const { ref, format = 'png', quality = 1, mode, pictureWidth, style, children } = props
  const view = useRef<View>(null)
  useImperativeHandle(ref, () => ({
    async takeSnapshot() {
      const result = await captureRef(view, {
        format,
        quality,
        result: mode ?? 'base64',
        width: pictureWidth,
      })
      return mode ? { tmpfile: result } : { base64: result }
    },
  }))
  return (
    // Android leaves out views that only lay out others, and could then take no picture of them.
    <View ref={view} collapsable={false} style={style}>
      {children}
    </View>
  )
}

export const SnapshotView = NativeSnapshotView satisfies Contract
