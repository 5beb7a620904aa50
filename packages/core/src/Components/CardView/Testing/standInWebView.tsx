import { type Ref, useEffect, useImperativeHandle } from 'react'
import type { StageReport, StageRequest } from '../../CardPage/Messages/StageMessage'

type Props = {
  ref: Ref<{ postMessage: (text: string) => void }>
  source: { html: string }
  onMessage: (event: { nativeEvent: { data: string } }) => void
}

/** What the app asked of the web view last shown, and how the stage in it answers. */
export const webView = {
  requests: [] as StageRequest[],
  report: (_report: StageReport) => {},
}

/** For `react-native-webview`, which a test machine lacks: a stage that only listens. */
export default function WebView({ ref, source, onMessage }: Props) {
  useImperativeHandle(ref, () => ({ postMessage: text => webView.requests.push(JSON.parse(text)) }))
  useEffect(() => {
    const [, key] = /STAGE_KEY = "([^"]+)"/.exec(source.html) ?? []
    webView.report = report => onMessage({ nativeEvent: { data: JSON.stringify({ ...report, key }) } })
  })
  useEffect(() => webView.report({ type: 'ready' }), [])
  return null
}
