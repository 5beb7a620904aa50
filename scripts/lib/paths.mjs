import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const ROOT = join(dirname(fileURLToPath(import.meta.url)), '..', '..')
export const BIN = join(ROOT, 'node_modules', '.bin')
/** Build results and their fingerprints. Deleting the folder only costs time. */
export const CACHE = join(ROOT, 'node_modules', '.cache', 'tavo')
