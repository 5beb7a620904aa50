import type { RefObject } from 'react'
import type { RichTextEditorHandle } from '../../Host/RichTextEditor/types'
import type { ToolbarState } from '../../Messages/ToolbarState'

export type BarProps = { editorRef: RefObject<RichTextEditorHandle | null>; state?: ToolbarState }
