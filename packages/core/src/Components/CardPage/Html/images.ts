const BOX_STYLE =
  'display:flex;align-items:center;justify-content:center;width:100%;max-height:350px;margin:12px 0;padding:0;overflow:hidden'
const IMAGE_STYLE = 'max-width:100%;height:auto;max-height:338px;object-fit:contain'

/** An angle bracket between quotes does not end the tag. */
const IMAGE = /<img\b(?:=\s*(?:"[^"]*"|'[^']*')|=(?!\s*["'])|[^<>=])*>/g

/**
 * In browsers each picture gets a box that it cannot outgrow. The box is inline, since a block would end a paragraph or
 * a cloze.
 */
export const wrapImagesWithStyle = (html: string) =>
  html.replace(IMAGE, tag => {
    const unsized = tag.replace(/\s(?:width|height)=(["']?)\d+(?:\.\d+)?\1(?=[\s/>])/gi, '')
    const styled = unsized
      .replace(/\sstyle=(?:"[^"]*"|'[^']*')/i, '')
      .replace(/^<img/, `<img style="${IMAGE_STYLE}"`)
    return `<span style="${BOX_STYLE}">${styled}</span>`
  })
