import { type RefObject, useEffect, useImperativeHandle, useState } from 'react'
import type { RichTextEditorHandle } from '../Host/RichTextEditor/types'
import type { BridgeMessage } from '../Messages/BridgeMessage'
import type { ToolbarState } from '../Messages/ToolbarState'

/** The host of the editor page hands every message on to it. */
export type ToolbarHandle = { handleMessage: (message: BridgeMessage) => void }

/** What is on at the caret, as the page last told. Each toolbar asks for it once. */
export function useToolbarState(
  toolbarRef: RefObject<ToolbarHandle | null>,
  editorRef: RefObject<RichTextEditorHandle | null>,
) {
  const [state, setState] = useState<ToolbarState>()
  useImperativeHandle(toolbarRef, () => ({
    handleMessage: message => {
      if (message.type === 'MESSAGE' && message.data.state) setState(message.data.state)
    },
  }))
  useEffect(() => {
    editorRef.current?.postMessage(JSON.stringify({ actionType: 'MESSAGE' }))
  }, [editorRef])
  return state
}
