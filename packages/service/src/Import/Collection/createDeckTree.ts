import type { PackageDeck } from '../../TavoPackage/PackageManifest.ts'

const LEVEL = '\x1f'
/** The name of the deck for notes without one. */
const UNNAMED = 'Default'

/**
 * The decks that hold notes, with those above them. Collections have no single top, so several decks are put into one
 * that is named after the file.
 */
export function createDeckTree(
  names: ReadonlyMap<number, string[]>,
  usedIds: ReadonlySet<number>,
  fileName: string,
): PackageDeck[] {
  const used = [...usedIds].map(id => ({ id, levels: names.get(id) ?? [fileName] }))
  const ids = new Map(used.map(({ id, levels }) => [levels.join(LEVEL), id]))
  const paths = used.flatMap(({ levels }) => levels.map((_, index) => levels.slice(0, index + 1)))
  paths.sort((a, b) => a.length - b.length || compare(a.at(-1) ?? '', b.at(-1) ?? ''))

  const decks = new Map<string, PackageDeck>()
  for (const levels of paths) {
    const path = levels.join(LEVEL)
    if (decks.has(path)) continue
    const parentId = decks.get(levels.slice(0, -1).join(LEVEL))?.id ?? null
    // Decks without notes of their own have no id yet; negative ones are free.
    decks.set(path, { id: ids.get(path) ?? -decks.size - 2, parentId, name: levels.at(-1) || fileName })
  }

  const sorted = [...decks.values()]
  const [top, ...others] = sorted.filter(({ parentId }) => parentId === null)
  if (!top) return [{ id: -1, parentId: null, name: fileName }]
  if (!others.length) {
    return sorted.map(deck => (deck === top && deck.name === UNNAMED ? { ...deck, name: fileName } : deck))
  }
  const root = { id: -1, parentId: null, name: fileName }
  return [root, ...sorted.map(deck => (deck.parentId === null ? { ...deck, parentId: root.id } : deck))]
}

const compare = (a: string, b: string) => a.localeCompare(b, undefined, { numeric: true })
