import { useImperativeHandle, useRef } from 'react'
import { PixelRatio, Platform, View } from 'react-native'
import { captureRef } from 'react-native-view-shot'
import type { SnapshotView as Contract, SnapshotViewProps } from './types'

/** The system's unit for pictures: points on iOS, pixels on Android. */
const PIXELS_PER_UNIT = Platform.OS === 'ios' ? PixelRatio.get() : 1

function NativeSnapshotView(props: SnapshotViewProps) {
  const { ref, format = 'png', quality = 1, mode, pictureSize, style, children } = props
  const view = useRef<View>(null)
  useImperativeHandle(ref, () => ({
    async takeSnapshot() {
      const result = await captureRef(view, {
        format,
        quality,
        result: mode ?? 'base64',
        // The system ignores a width without a height, and a height without a width.
        width: pictureSize && pictureSize.width / PIXELS_PER_UNIT,
        height: pictureSize && pictureSize.height / PIXELS_PER_UNIT,
      })
      return mode ? { tmpfile: result } : { base64: result }
    },
  }))
  return (
    // Android removes views that only have a layout, and could not take a picture of them.
    <View ref={view} collapsable={false} style={style}>
      {children}
    </View>
  )
}

export const SnapshotView = NativeSnapshotView satisfies Contract
