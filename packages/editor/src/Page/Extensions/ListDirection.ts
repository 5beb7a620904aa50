import { Extension } from '@tiptap/core'
import { Plugin } from '@tiptap/pm/state'
import { Decoration, DecorationSet } from '@tiptap/pm/view'

/** Shows the bullets and numbers of Hebrew and Arabic lists on the right, as cards do. Notes are stored without it. */
export const ListDirection = Extension.create({
  name: 'listDirection',
  addProseMirrorPlugins: () => [
    new Plugin({
      props: {
        decorations({ doc }) {
          const lists: Decoration[] = []
          doc.descendants((node, position) => {
            const isList = ['bulletList', 'orderedList'].includes(node.type.name)
            if (isList) {
              const dir = node.attrs.kept?.dir ?? 'auto'
              lists.push(Decoration.node(position, position + node.nodeSize, { dir }))
            }
            // Lists in a list follow it.
            return !isList && !node.isTextblock
          })
          return DecorationSet.create(doc, lists)
        },
      },
    }),
  ],
})
