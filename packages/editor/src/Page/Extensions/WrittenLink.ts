import { PasteRule } from '@tiptap/core'
import { Link } from '@tiptap/extension-link'
import { Plugin } from '@tiptap/pm/state'

/**
 * Without "https://", only ends that no file and no name in code has make an address: "main.py", "df.info" and "ASP.NET"
 * would lead to strangers' sites.
 */
const ADDRESS = /^(?:https?:|mailto:|www\.)|[@/]|\.(?:com|org|net|edu|gov|eu|de|ch|es|mx|fr|jp|br|uk)$/

const checkIsAddress = (text: string) => ADDRESS.test(text)

/** A pasted address makes a link of the selected words. Other text replaces them. */
function linkByAddress(plugin: Plugin) {
  const { handlePaste, ...props } = plugin.spec.props ?? {}
  if (!handlePaste) return plugin
  const linkWords: typeof handlePaste = (view, event, slice) =>
    checkIsAddress(slice.content.textBetween(0, slice.content.size)) &&
    handlePaste.call(plugin, view, event, slice)
  return new Plugin({ ...plugin.spec, props: { ...props, handlePaste: linkWords } })
}

/** Typed and pasted addresses become links. */
export const WrittenLink = Link.extend({
  // What is typed after a link does not belong to it.
  inclusive: false,
  addPasteRules() {
    return (this.parent?.() ?? []).map(
      ({ find, handler }) =>
        new PasteRule({
          find: (text, event) =>
            find instanceof RegExp ? null : find(text, event)?.filter(({ text }) => checkIsAddress(text)),
          handler,
        }),
    )
  },
  addProseMirrorPlugins() {
    return (this.parent?.() ?? []).map(linkByAddress)
  },
}).configure({ shouldAutoLink: checkIsAddress })
