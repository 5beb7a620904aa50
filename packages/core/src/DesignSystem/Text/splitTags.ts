type TaggedRun = { text: string; tag?: string }

/** Parts a text such as "one <highlight>two</highlight>" into its runs. Unpaired tags stay text. */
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
