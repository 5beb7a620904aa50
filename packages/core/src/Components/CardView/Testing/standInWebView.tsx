import { type Ref, useEffect, useImperativeHandle } from 'react'
import type { StageReport, StageRequest } from '../../CardPage/Messages/StageMessage'

type Props = {
  ref: Ref<{ injectJavaScript: (script: string) => void }>
  source: { html: string }
  onMessage: (event: { nativeEvent: { data: string } }) => void
}

/** What the app asked of the latest web view, and how its stage answers. */
export const webView = {
  requests: [] as StageRequest[],
  report: (_report: StageReport) => {},
}

/** Replaces `react-native-webview`, which does not run in tests, by a stage that only listens. */
export default function WebView({ ref, source, onMessage }: Props) {
  useImperativeHandle(ref, () => ({
    injectJavaScript(script) {
      const [, data = ''] = /data: (".*")/.exec(script) ?? []
      webView.requests.push(JSON.parse(JSON.parse(data)))
    },
  }))
  useEffect(() => {
    const [, key] = /STAGE_KEY = "([^"]+)"/.exec(source.html) ?? []
    webView.report = report => onMessage({ nativeEvent: { data: JSON.stringify({ ...report, key }) } })
  })
  useEffect(() => webView.report({ type: 'ready' }), [])
  return null
}
