/** Plain text as the editor would hold it: a tag in it is text. */
export const toMarkup = (text: string) =>
  text
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('>', '&gt;')
    .split(/\r?\n/)
    .map(line => `<p>${line}</p>`)
    .join('')
