const SAMPLE_RATE = 8000
const SECONDS_PER_LETTER = 0.07
const PAUSE_SECONDS = 0.08
const LOWEST_PITCH = 180
const PITCHES = [1, 9 / 8, 5 / 4, 3 / 2, 5 / 3]
const LONGEST_TEXT = 1000

/**
 * Stands in for a speech model: one soft tone for each word, as long as the word. It lets players, highlights and
 * autoplay be used. The file is a WAV of 8 bits, mono.
 */
export function createSpeechClip(text: string): Uint8Array<ArrayBuffer> {
  const words = text.slice(0, LONGEST_TEXT).split(/\s+/).filter(Boolean)
  const samples = words.flatMap((word, index) =>
    createTone(word.length, PITCHES[(word.length + index) % PITCHES.length]),
  )
  return createWav(samples)
}

function createTone(letters: number, pitch = 1) {
  const length = Math.round((letters + 1) * SECONDS_PER_LETTER * SAMPLE_RATE)
  const pause = Math.round(PAUSE_SECONDS * SAMPLE_RATE)
  return Array.from({ length: length + pause }, (_, index) => {
    const envelope = index < length ? Math.sin((Math.PI * index) / length) : 0
    return (
      128 + Math.round(40 * envelope * Math.sin((2 * Math.PI * LOWEST_PITCH * pitch * index) / SAMPLE_RATE))
    )
  })
}

const HEADER_BYTES = 44

function createWav(samples: readonly number[]) {
  const bytes = new Uint8Array(HEADER_BYTES + samples.length)
  const view = new DataView(bytes.buffer)
  const writeName = (offset: number, name: string) => bytes.set(new TextEncoder().encode(name), offset)
  writeName(0, 'RIFF')
  view.setUint32(4, bytes.length - 8, true)
  writeName(8, 'WAVEfmt ')
  view.setUint32(16, 16, true)
  view.setUint16(20, 1, true)
  view.setUint16(22, 1, true)
  view.setUint32(24, SAMPLE_RATE, true)
  view.setUint32(28, SAMPLE_RATE, true)
  view.setUint16(32, 1, true)
  view.setUint16(34, 8, true)
  writeName(36, 'data')
  view.setUint32(40, samples.length, true)
  bytes.set(samples, HEADER_BYTES)
  return bytes
}
