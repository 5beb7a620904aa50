import { useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import WebView from 'react-native-webview'
import type { WebPage as Contract } from './types'

export const WebPage: Contract = ({ ref, url, onStart, onSuccess, onFail }) => {
  const webView = useRef<WebView>(null)
  useImperativeHandle(ref, () => ({ reload: () => webView.current?.reload() }))
  return (
    <WebView
      ref={webView}
      style={StyleSheet.absoluteFill}
      source={{ uri: url }}
      onLoadStart={onStart}
      onLoad={onSuccess}
      onError={onFail}
      onHttpError={onFail}
    />
  )
}
