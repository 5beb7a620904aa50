import { FRAME_STYLE } from '@core/Platform/WebPage/frameStyle'
import { useEffect, useImperativeHandle, useRef, useState } from 'react'
import { View } from 'react-native'
import type { ForwardedKey } from '../../Messages/BridgeMessage'
import type { EditorWebView as Contract } from './types'

const FILL = { height: '100%' } as const

/** A key that was pressed inside the frame acts as if it had been pressed on it. */
function pressKey(frame: HTMLIFrameElement, key: ForwardedKey) {
  frame.dispatchEvent(new KeyboardEvent('keydown', { ...key, bubbles: true, cancelable: true }))
}

function readForwardedKey(text: string): ForwardedKey | undefined {
  const message = text.includes('onForwardKey') ? JSON.parse(text) : undefined
  return message?.event === 'onForwardKey' ? message.data : undefined
}

export const EditorWebView: Contract = ({
  ref,
  html,
  title,
  loadingView,
  onMessage,
  onLoadEnd,
  onLayout,
}) => {
  const frame = useRef<HTMLIFrameElement>(null)
  const [loadedHtml, setLoadedHtml] = useState<string>()
  useImperativeHandle(ref, () => ({
    postMessage: text => frame.current?.contentWindow?.postMessage(text, '*'),
    requestFocus: () => frame.current?.focus(),
  }))

  useEffect(() => {
    const receive = ({ source, data }: MessageEvent) => {
      if (!frame.current || source !== frame.current.contentWindow) return
      const key = readForwardedKey(String(data))
      if (key) pressKey(frame.current, key)
      else onMessage(String(data))
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [onMessage])

  return (
    <View style={FILL} onLayout={onLayout}>
      <iframe
        ref={frame}
        title={title}
        sandbox="allow-scripts"
        srcDoc={html}
        style={FRAME_STYLE}
        onLoad={() => {
          setLoadedHtml(html)
          onLoadEnd()
        }}
      />
      {loadedHtml !== html && loadingView}
    </View>
  )
}
