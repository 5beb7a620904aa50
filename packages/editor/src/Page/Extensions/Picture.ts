import { Image, type ImageOptions } from '@tiptap/extension-image'
import { DOMSerializer } from '@tiptap/pm/model'
import { completeAddress } from './KeptObject'

/** A picture between the words of an imported card. */
export const Picture = Image.extend<ImageOptions & { mediaOrigin: string }>({
  addNodeView() {
    const { mediaOrigin } = this.options
    return ({ HTMLAttributes }) => {
      const src = completeAddress(HTMLAttributes.src, mediaOrigin)
      return DOMSerializer.renderSpec(document, ['img', { ...HTMLAttributes, src }])
    }
  },
})
