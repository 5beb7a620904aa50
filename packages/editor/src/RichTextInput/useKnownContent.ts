import { type RefObject, useEffect, useRef } from 'react'
import type { RichTextEditorHandle } from '../Host/RichTextEditor/types'

/**
 * Shows a value that did not come from the editor itself, such as the empty field of the next note. The editor's own
 * reports return as the value, sometimes late, and must not undo what was typed since.
 */
export function useKnownContent(value: string, editorRef: RefObject<RichTextEditorHandle | null>) {
  const known = useRef([value])

  useEffect(() => {
    const index = known.current.lastIndexOf(value)
    if (index < 0) editorRef.current?.setContent(value)
    known.current = index < 0 ? [value] : known.current.slice(index)
  }, [value, editorRef])

  return (html: string) => known.current.push(html)
}
