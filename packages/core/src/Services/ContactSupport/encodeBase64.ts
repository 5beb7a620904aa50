/** Standard base64 of the text in UTF-8. */
export function encodeBase64(text: string) {
  return btoa(Array.from(new TextEncoder().encode(text), byte => String.fromCharCode(byte)).join(''))
}
