import type { ToastData } from './Toast'

export const DEFAULT_TIMEOUT = 3000

export type ToastEntry = {
  /** Two entries share an id while the older one is leaving as a duplicate, so the key tells them apart. */
  key: number
  id: string
  data: ToastData
}

let lastKey = 0

export function createToastEntry(data: ToastData): ToastEntry {
  lastKey += 1
  return { key: lastKey, id: data.id ?? `toast_${lastKey}`, data }
}

/** The entries that a new toast replaces, or null when one of them stays and keeps the new one away. */
export function getReplacedEntries(entries: ToastEntry[], id: string): ToastEntry[] | null {
  const sameID = entries.filter(entry => entry.id === id)
  return sameID.some(entry => entry.data.timeout === null) ? null : sameID
}
