import { CoreI18n } from '@core/Localisation/CoreI18n'
import { FRAME_STYLE } from '@core/Platform/WebPage/frameStyle'
import { useLayoutEffect, useReducer, useRef } from 'react'
import { View } from 'react-native'
import type { HTMLViewProps } from './types'
import { useStageClient } from './useStageClient'

/**
 * Shows card pages in a frame without the app's origin: what a card brings along can reach neither the app
 * nor its storage, and messages of other windows do not count.
 */
export function HTMLView(props: HTMLViewProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const [life, startNewLife] = useReducer((count: number) => count + 1, 0)
  const client = useStageClient(props, {
    send: text => frame.current?.contentWindow?.postMessage(text, '*'),
    onLost: startNewLife,
  })

  // The stage says only once that it is ready, and on a busy page that may be before other effects run.
  useLayoutEffect(() => {
    const receive = ({ source, data }: MessageEvent) => {
      if (source && source === frame.current?.contentWindow) client.receive(String(data))
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [client])

  return (
    <View style={props.style}>
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: keys reach the page by themselves. */}
      <iframe
        key={life}
        ref={frame}
        title={props.title}
        aria-label={CoreI18n.t('DeckPreview_cards_counter_title')}
        sandbox="allow-scripts"
        allow="autoplay"
        srcDoc={client.stagePage}
        style={FRAME_STYLE}
        // While the frame moves, as when the offline bar slides in, the browser sends its taps here.
        onClick={props.onMissedTap}
      />
    </View>
  )
}
