import { Config } from '@core/Config/Config'
import { IS_ANDROID } from '@core/Platform/Flags'
import { useReducer, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import WebView, { type WebViewMessageEvent } from 'react-native-webview'
import { relayConsole } from './relayConsole'
import type { HTMLViewProps } from './types'
import { useStageClient } from './useStageClient'

/** Shows card pages in the web view of a phone or a tablet, which loads one document for its whole life. */
export function HTMLView(props: HTMLViewProps) {
  const { isScrollEnabled = true, isNestedScrollEnabled } = props
  const webView = useRef<WebView>(null)
  // The system takes the memory of web views that it thinks nobody needs. The next one begins anew.
  const [life, startNewLife] = useReducer((count: number) => count + 1, 0)
  const client = useStageClient(relayConsole(props), text => webView.current?.postMessage(text))
  const { opacity } = StyleSheet.flatten(props.style) ?? {}

  return (
    <WebView
      key={life}
      ref={webView}
      source={{ html: client.stagePage }}
      // An opaque web view on a hardware layer flickers when its screen moves.
      style={[props.style, IS_ANDROID && opacity === 1 && { opacity: 0.99 }]}
      androidLayerType="hardware"
      cacheEnabled
      cacheMode="LOAD_CACHE_ELSE_NETWORK"
      mediaPlaybackRequiresUserAction={false}
      allowsInlineMediaPlayback
      scrollEnabled={isScrollEnabled}
      nestedScrollEnabled={isNestedScrollEnabled}
      webviewDebuggingEnabled={Config.isDebug}
      // The web view would hand addresses that are not on the list to the system by itself.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:')}
      renderLoading={() => <View style={props.style} />}
      onContentProcessDidTerminate={startNewLife}
      onRenderProcessGone={startNewLife}
      onMessage={({ nativeEvent }: WebViewMessageEvent) => client.receive(nativeEvent.data)}
    />
  )
}
