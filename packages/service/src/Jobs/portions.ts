import type { DatabaseSync } from 'node:sqlite'

/** Bytes of JSON. */
const LARGEST_PORTION = 100_000

/**
 * Cuts a long list into portions, since each step of a job saves what is left of its list. The job begins with the
 * first portion and finds the others in the table.
 */
export function cutIntoPortions<Item>(items: readonly Item[]): Item[][] {
  const portions: Item[][] = []
  let room = 0
  for (const item of items) {
    const size = JSON.stringify(item).length
    if (size > room) {
      portions.push([])
      room = LARGEST_PORTION
    }
    portions.at(-1)?.push(item)
    room -= size
  }
  return portions
}

export const addPortion = (db: DatabaseSync, jobId: number, items: readonly unknown[]) =>
  db.prepare('INSERT INTO job_portions (job_id, items) VALUES (?, ?)').run(jobId, JSON.stringify(items))

/** The next portion, or an empty one at the end. */
export function takePortion<Item>(db: DatabaseSync, jobId: number): Item[] {
  const portion = db
    .prepare(`
      DELETE FROM job_portions WHERE id = (SELECT min(id) FROM job_portions WHERE job_id = ?) RETURNING items`)
    .get(jobId)
  return portion ? JSON.parse(String(portion.items)) : []
}
