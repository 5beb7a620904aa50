import { Extension } from '@tiptap/core'
import { DOMSerializer, Fragment, type Node, Slice } from '@tiptap/pm/model'
import { type EditorState, Plugin } from '@tiptap/pm/state'
import { cleanPastedHTML } from '../cleanPastedHTML'
import { INDENT } from '../indent'
import { checkIsInCell } from './KeptTable'
import { COPY_MARKER } from './keptElements'
import { readElements } from './mutedElements'

/** Marks copied text, so that a field recognises text from a note. */
class CopySerializer extends DOMSerializer {
  override serializeFragment(fragment: Fragment, options?: object, target?: HTMLElement) {
    const copied = super.serializeFragment(fragment, options, target)
    // The serializer calls itself with a target for the content of an element.
    if (!target && copied.firstChild instanceof Element) copied.firstChild.setAttribute(COPY_MARKER, '')
    return copied
  }
}

/** Chatbots write a formula over several lines, indented below a point. In notes it ends with its line. */
const FORMULA = /^[ \t]*\$\$[^$\n]*\n[^$]*\$\$[ \t]*$/gm

/** Some programs for slides and notes have line ends of their own, which browsers don't show. */
const LINE_ENDS = /[\r\n\v\f\u2028\u2029]+/

const checkIsTable = (node: Node | null) => node?.attrs.tag === 'table'

/** Paragraphs pasted into a cell become its lines: as paragraphs they would stand between the cells. */
function joinLines(slice: Slice, lineBreak: Node) {
  let lines = Fragment.empty
  slice.content.descendants(node => {
    if (node.isTextblock) lines = (lines.size ? lines.addToEnd(lineBreak) : lines).append(node.content)
    return !node.isTextblock
  })
  return lines.size ? new Slice(lines, 0, 0) : slice
}

const mapInline = (content: Fragment, change: (node: Node) => Node): Fragment =>
  Fragment.from(
    content.content.map(node => {
      if (node.isInline) return change(node)
      return node.type.spec.code ? node : node.copy(mapInline(node.content, change))
    }),
  )

/** Text pasted into a cloze is hidden and text pasted after it is not, as if it had been typed. */
function continueText(slice: Slice, { selection, storedMarks }: EditorState) {
  const { $from, $to, empty } = selection
  const replaced = $from.marksAcross($to)?.filter(mark => mark.isInSet($to.marks())) ?? []
  const written = storedMarks ?? (empty ? $from.marks() : replaced)
  const change = (node: Node) => node.mark(node.marks.reduce((marks, mark) => mark.addToSet(marks), written))
  return new Slice(mapInline(slice.content, change), slice.openStart, slice.openEnd)
}

/** Text copied from a note keeps its formats. Text from elsewhere becomes plain. */
export const OwnClipboard = Extension.create({
  name: 'ownClipboard',

  addProseMirrorPlugins() {
    const { nodes, marks } = DOMSerializer.fromSchema(this.editor.schema)
    return [
      new Plugin({
        props: {
          clipboardSerializer: new CopySerializer(nodes, marks),
          // The editor's own text has empty lines for each list and table around a line.
          clipboardTextSerializer: ({ content }) =>
            content.textBetween(0, content.size, '\n', ({ type }) => (type.name === 'hardBreak' ? '\n' : '')),
          clipboardTextParser(text, _, __, { state: { schema } }) {
            const lines = text
              .replace(FORMULA, formula => formula.trim().replace(/\s+/g, ' '))
              .replaceAll('\t', INDENT)
              .split(LINE_ENDS)
              .map(line => schema.node('paragraph', null, line ? schema.text(line) : []))
            return new Slice(Fragment.from(lines), 0, 0)
          },
          transformPasted(pasted, { state, dragging }) {
            const slice = dragging ? pasted : continueText(pasted, state)
            const lineBreak = state.schema.nodes.hardBreak?.create()
            if (lineBreak && checkIsInCell({ state })) return joinLines(slice, lineBreak)
            // Keeps a pasted table whole: its first cell would otherwise join the text before it.
            return checkIsTable(slice.content.firstChild) || checkIsTable(slice.content.lastChild)
              ? new Slice(slice.content, 0, 0)
              : slice
          },
          transformPastedHTML: html =>
            html.includes(COPY_MARKER) ? readElements(html).innerHTML : cleanPastedHTML(html),
        },
      }),
    ]
  },
})
