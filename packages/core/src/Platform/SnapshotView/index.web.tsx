import { useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import type { SnapshotView as Contract, SnapshotViewProps } from './types'

const LOWEST_DENSITY = 2
const BASE64_PREFIX = /^data:[^,]*,/

function BrowserSnapshotView(props: SnapshotViewProps) {
  const { ref, format = 'png', quality = 1, mode, pictureSize, style, children } = props
  const view = useRef<View>(null)
  useImperativeHandle(ref, () => ({
    async takeSnapshot() {
      const element = view.current
      if (!(element instanceof HTMLElement)) throw new Error('There is nothing to take a picture of')
      const { toJpeg, toPng } = await import('html-to-image')
      const take = format === 'jpg' ? toJpeg : toPng
      const density = Math.max(window.devicePixelRatio, LOWEST_DENSITY)
      const pixelRatio = pictureSize ? pictureSize.width / element.clientWidth : density
      const picture = await take(element, { pixelRatio, quality })
      if (!mode) return { base64: picture.replace(BASE64_PREFIX, '') }
      return { tmpfile: URL.createObjectURL(await (await fetch(picture)).blob()) }
    },
  }))
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  )
}

export const SnapshotView = BrowserSnapshotView satisfies Contract
