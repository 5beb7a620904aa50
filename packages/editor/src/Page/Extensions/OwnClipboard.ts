import { Extension } from '@tiptap/core'
import { DOMSerializer, type Fragment } from '@tiptap/pm/model'
import { Plugin } from '@tiptap/pm/state'
import { cleanPastedHTML } from '../cleanPastedHTML'

const MARKER = 'data-copied-from-note'

/** Marks what is copied, so that the same field or another one knows it again. */
class CopySerializer extends DOMSerializer {
  override serializeFragment(fragment: Fragment, options?: object, target?: HTMLElement) {
    const copied = super.serializeFragment(fragment, options, target)
    // With a target it has called itself, for the content of an element.
    if (!target && copied.firstChild instanceof Element) copied.firstChild.setAttribute(MARKER, '')
    return copied
  }
}

/** What is moved within notes keeps its form. Text from elsewhere becomes plain. */
export const OwnClipboard = Extension.create({
  name: 'ownClipboard',

  addProseMirrorPlugins() {
    const { nodes, marks } = DOMSerializer.fromSchema(this.editor.schema)
    return [
      new Plugin({
        props: {
          clipboardSerializer: new CopySerializer(nodes, marks),
          transformPastedHTML: html => (html.includes(MARKER) ? html : cleanPastedHTML(html)),
        },
      }),
    ]
  },
})
