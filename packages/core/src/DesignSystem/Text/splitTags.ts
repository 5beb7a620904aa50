type TaggedRun = { text: string; tag?: string }

/** Splits a text such as "one <highlight>two</highlight>" at its tags. Unpaired tags stay in the text. */
export function splitTags(text: string): TaggedRun[] {
  const runs: TaggedRun[] = []
  let end = 0
  for (const match of text.matchAll(/<(\w+)>(.*?)<\/\1>/gs)) {
    const [whole, tag = '', content = ''] = match
    if (match.index > end) runs.push({ text: text.slice(end, match.index) })
    runs.push({ text: content, tag })
    end = match.index + whole.length
  }
  if (end < text.length) runs.push({ text: text.slice(end) })
  return runs
}
