import { readFile, writeFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'

const RESULT = new URL('../src/Components/DeckList/FolderEditor/emojis.generated.json', import.meta.url)

/** Older phones draw no newer ones. */
const MAX_SUPPORTED_EMOJI_VERSION = 13.1
const MAX_KEYWORDS = 4

async function read(path) {
  return JSON.parse(await readFile(fileURLToPath(import.meta.resolve(path)), 'utf8'))
}

/** For each group its emojis in their order, each with the words by which it is found. */
export async function buildEmojis() {
  const emojis = await read('unicode-emoji-json/data-by-emoji.json')
  const keywords = await read('emojilib')
  const groups = {}
  for (const [emoji, { name, group, emoji_version }] of Object.entries(emojis)) {
    if (Number(emoji_version) > MAX_SUPPORTED_EMOJI_VERSION) continue
    const words = [name, ...(keywords[emoji] ?? []).slice(0, MAX_KEYWORDS)].join(' ').replaceAll('_', ' ')
    groups[group] ??= []
    groups[group].push([emoji, [...new Set(words.toLowerCase().split(' '))].join(' ')])
  }
  await writeFile(RESULT, JSON.stringify(groups))
}
