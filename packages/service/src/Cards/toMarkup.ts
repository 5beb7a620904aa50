/** Plain text as the editor would hold it: what looks like a tag in it is meant to be read. */
export const toMarkup = (text: string) =>
  text
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('>', '&gt;')
    .split(/\r?\n/)
    .map(line => `<p>${line}</p>`)
    .join('')
