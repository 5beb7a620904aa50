/** The whole sentences at the beginning of a text, or else the parts of one, or else the words. */
const BEGINNINGS = [/^.*(?:[.!?…]\s|[。！？])/s, /^.*(?:[,;:]\s|[、，；：])/s, /^.*\s/s]

/** Splits a text that is too long for an engine, if possible where a voice pauses anyway. */
export function splitText(text: string, longest: number): string[] {
  if (text.length <= longest) return [text]
  const start = text.slice(0, longest)
  const [part = start] = BEGINNINGS.flatMap(beginning => beginning.exec(start)?.[0] ?? [])
  return [part, ...splitText(text.slice(part.length), longest)]
}
