import type { Editor } from '@tiptap/core'

/** Pastes what another program has put on the clipboard, by type. */
export function paste({ view }: Editor, data: Record<string, string>) {
  const clipboardData = { getData: (type: string) => data[type] ?? '', files: [] }
  view.dom.dispatchEvent(Object.assign(new Event('paste', { cancelable: true }), { clipboardData }))
}
