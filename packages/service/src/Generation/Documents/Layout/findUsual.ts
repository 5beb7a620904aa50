/** What most letters have in common, such as their size or their font. */
export function findUsual<Part extends { text: string }, Key>(
  parts: readonly Part[],
  getKey: (part: Part) => Key,
) {
  const countLetters = (alike: readonly Part[]) => alike.reduce((sum, { text }) => sum + text.length, 0)
  const groups = [...Map.groupBy(parts, getKey)]
  return groups.sort(([, one], [, other]) => countLetters(other) - countLetters(one))[0]?.[0]
}
