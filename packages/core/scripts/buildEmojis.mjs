import { readFile, writeFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'

const RESULT = new URL('../src/Components/DeckList/FolderEditor/emojis.generated.json', import.meta.url)

/** Older phones draw no newer ones. */
const MAX_SUPPORTED_EMOJI_VERSION = 13.1

async function read(path) {
  return JSON.parse(await readFile(fileURLToPath(import.meta.resolve(`emojibase-data/${path}`)), 'utf8'))
}

/** Signs that are emojis by themselves need no selector for it, and folders store them without one. */
const toShortest = emoji => emoji.replace(/(\p{Emoji_Presentation})\uFE0F/gu, '$1')

/** For each group its emojis in their order, each with the words by which it is found. */
export async function buildEmojis() {
  const emojis = await read('en/data.json')
  const { groups: names } = await read('meta/groups.json')
  const groups = {}
  for (const { emoji, label, tags = [], group, version } of emojis.toSorted((a, b) => a.order - b.order)) {
    // Letters that only make a flag in pairs belong to no group.
    if (group === undefined || version > MAX_SUPPORTED_EMOJI_VERSION) continue
    const words = [label, ...tags].join(' ').toLowerCase().split(' ')
    groups[names[group]] ??= []
    groups[names[group]].push([toShortest(emoji), [...new Set(words)].join(' ')])
  }
  await writeFile(RESULT, JSON.stringify(groups))
}
