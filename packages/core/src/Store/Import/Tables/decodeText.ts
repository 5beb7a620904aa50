const UTF_16_LITTLE = [0xff, 0xfe]
const UTF_16_BIG = [0xfe, 0xff]
const MARK = '\ufeff'
const PART = 8192

/** The characters of Windows-1252 from 0x80 to 0x9f. All others match Unicode. */
const WINDOWS = '€\x81‚ƒ„…†‡ˆ‰Š‹Œ\x8dŽ\x8f\x90‘’“”•–—˜™š›œ\x9džŸ'

function toText(length: number, getCode: (index: number) => number) {
  let text = ''
  for (let start = 0; start < length; start += PART) {
    const codes = Array.from({ length: Math.min(PART, length - start) }, (_, index) => getCode(start + index))
    text += String.fromCharCode(...codes)
  }
  return text
}

function decodeUtf16(bytes: Uint8Array, isLittle: boolean) {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
  return toText(Math.floor(bytes.length / 2), index => view.getUint16(index * 2, isLittle))
}

const decodeWindows = (bytes: Uint8Array) =>
  toText(bytes.length, index => {
    const byte = bytes[index] ?? 0
    return WINDOWS.charCodeAt(byte - 0x80) || byte
  })

/** Japanese spreadsheets use Shift JIS. Windows-1252 texts contain none of its kana. */
function decodeJapanese(bytes: Uint8Array) {
  try {
    const text = new TextDecoder('shift_jis', { fatal: true }).decode(bytes)
    return /[ぁ-んァ-ヶ]/.test(text) ? text : undefined
  } catch {
    // A phone may not support this encoding.
    return undefined
  }
}

const startsWith = (bytes: Uint8Array, mark: readonly number[]) =>
  mark.every((byte, index) => bytes[index] === byte)

/** Decodes a text file in the encodings of spreadsheets: UTF-8, UTF-16 and older ones of Windows. */
export function decodeText(bytes: Uint8Array): string {
  const isLittle = startsWith(bytes, UTF_16_LITTLE)
  if (isLittle || startsWith(bytes, UTF_16_BIG)) return decodeUtf16(bytes, isLittle).slice(MARK.length)
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes).replace(MARK, '')
  } catch {
    return decodeJapanese(bytes) ?? decodeWindows(bytes)
  }
}
