import { useImperativeHandle, useReducer } from 'react'
import { StyleSheet } from 'react-native'
import WebView from 'react-native-webview'
import type { WebPage as Contract } from './types'

export const WebPage: Contract = ({ ref, url, onStart, onSuccess, onFail }) => {
  // The system may end the page's process in the background to free memory. Android can't load it again in the same view.
  const [life, startNewLife] = useReducer((count: number) => count + 1, 0)
  useImperativeHandle(ref, () => ({ reload: startNewLife }))
  return (
    <WebView
      key={life}
      style={StyleSheet.absoluteFill}
      source={{ uri: url }}
      onLoadStart={onStart}
      onLoad={onSuccess}
      onError={onFail}
      onHttpError={onFail}
      onContentProcessDidTerminate={startNewLife}
      onRenderProcessGone={startNewLife}
    />
  )
}
