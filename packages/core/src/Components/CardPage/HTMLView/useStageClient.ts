import { useIsScreenFocused } from '@core/DesignSystem/Hooks/useIsScreenFocused'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useEffect, useImperativeHandle, useMemo, useState } from 'react'
import { StageClient } from './StageClient'
import type { HTMLViewProps } from './types'

const NO_PAGES: readonly never[] = []

/** Keeps the stage of one web view in line with the host's props. */
export function useStageClient(
  props: HTMLViewProps,
  { send, onLost }: { send: (text: string) => void; onLost: () => void },
) {
  const { ref, html, injectedJavaScript, onLoadInjectJavaScript, styles, pagesAhead = NO_PAGES } = props
  const onSend = useLatestCallback(send)
  const onShown = useLatestCallback(props.onLoadEnd)
  const onMessage = useLatestCallback(props.onMessage)
  const [client] = useState(() => new StageClient({ send: onSend, onShown, onMessage, onLost }))
  useEffect(() => () => client.close(), [client])

  const page = useMemo(
    () => ({ html, injectedJavaScript, onLoadInjectJavaScript, styles }),
    [html, injectedJavaScript, onLoadInjectJavaScript, styles],
  )
  const isInFront = useIsScreenFocused()
  useEffect(() => {
    // Behind another screen, a new page could play its sounds, or take the keyboard from a text that the user
    // is writing there.
    if (isInFront) client.setPages([page, ...pagesAhead])
  }, [client, page, pagesAhead, isInFront])
  useImperativeHandle(ref, () => ({ postMessage: message => client.post(message) }), [client])
  return client
}
