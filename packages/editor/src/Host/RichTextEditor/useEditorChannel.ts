import { useEffect, useMemo, useRef } from 'react'
import { AppState } from 'react-native'
import type { EditorAction } from '../../Messages/EditorAction'
import type { EditorWebViewHandle } from '../EditorWebView/types'

/** The app's end of the wire to one editor page. */
export function useEditorChannel() {
  const webView = useRef<EditorWebViewHandle>(null)
  /** What the page should show once the app is back: a page in the background takes nothing. */
  const heldContent = useRef<string>(undefined)

  const channel = useMemo(() => {
    const postMessage = (text: string) => webView.current?.postMessage(text)
    const post = (action: EditorAction) => {
      if (AppState.currentState === 'active') return postMessage(JSON.stringify(action))
      if (action.actionType === 'EVENT' && action.eventType === 'setContent')
        heldContent.current = action.data
    }
    return { postMessage, post, requestFocus: () => webView.current?.requestFocus() }
  }, [])

  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => {
      const data = heldContent.current
      if (state !== 'active' || data === undefined) return
      heldContent.current = undefined
      channel.post({ actionType: 'EVENT', eventType: 'setContent', data })
    })
    return () => subscription.remove()
  }, [channel])

  return { webView, channel }
}
