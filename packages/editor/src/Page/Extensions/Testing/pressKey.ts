import type { Editor } from '@tiptap/core'

export function pressKey({ view }: Editor, key: string) {
  const event = new KeyboardEvent('keydown', { key })
  view.someProp('handleKeyDown', handle => handle(view, event))
}
