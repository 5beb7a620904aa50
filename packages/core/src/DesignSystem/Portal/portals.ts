import type { ReactNode } from 'react'

type Entry = { key: string; node: ReactNode }

const NOTHING: readonly Entry[] = []

/** The entries of each host, by its name. Outside React, so that a portal may open before its host is mounted. */
const hosts = new Map<string, readonly Entry[]>()
const listeners = new Set<() => void>()

function setEntries(hostName: string, entries: readonly Entry[]) {
  hosts.set(hostName, entries)
  for (const listener of listeners) listener()
}

export function getEntries(hostName: string): readonly Entry[] {
  return hosts.get(hostName) ?? NOTHING
}

/** New entries go above the others; existing ones keep their place. */
export function putEntry(hostName: string, entry: Entry) {
  const entries = getEntries(hostName)
  const isKnown = entries.some(({ key }) => key === entry.key)
  setEntries(
    hostName,
    isKnown ? entries.map(other => (other.key === entry.key ? entry : other)) : [...entries, entry],
  )
}

export function removeEntry(hostName: string, key: string) {
  setEntries(
    hostName,
    getEntries(hostName).filter(entry => entry.key !== key),
  )
}

export function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => listeners.delete(listener)
}
