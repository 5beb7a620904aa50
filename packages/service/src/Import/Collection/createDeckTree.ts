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
  const decks = new Map<string, PackageDeck>()
  const add = (levels: string[], ownId?: number): PackageDeck => {
    const path = levels.join(LEVEL)
    const known = decks.get(path)
    if (known) return known
    const parent = levels.length > 1 ? add(levels.slice(0, -1)) : undefined
    // Decks without notes of their own have no id yet; negative ones are free.
    const id = ownId ?? -decks.size - 2
    const deck = { id, parentId: parent?.id ?? null, name: levels.at(-1) || fileName }
    decks.set(path, deck)
    return deck
  }

  const used = [...usedIds].map(id => ({ id, levels: names.get(id) ?? [fileName] }))
  used.sort(
    (a, b) => a.levels.length - b.levels.length || compare(a.levels.join(LEVEL), b.levels.join(LEVEL)),
  )
  for (const { id, levels } of used) add(levels, id)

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
