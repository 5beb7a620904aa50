import { createContext, type ReactNode, useContext, useState } from 'react'
import { useStore } from 'zustand'
import { createNotesListStore, type NotesListState } from './createNotesListStore'

type NotesListStore = ReturnType<typeof createNotesListStore>

const NotesListStoreContext = createContext<NotesListStore | undefined>(undefined)

export function NotesListStoreProvider({ children }: { children: ReactNode }) {
  const [store] = useState(createNotesListStore)
  return <NotesListStoreContext value={store}>{children}</NotesListStoreContext>
}

/** For callbacks, which read the current state and need no render. */
export function useNotesListStoreApi(): NotesListStore {
  const store = useContext(NotesListStoreContext)
  if (!store) throw new Error('A notes list needs a NotesListStoreProvider above it')
  return store
}

export const useNotesListStore = <Value,>(selector: (state: NotesListState) => Value): Value =>
  useStore(useNotesListStoreApi(), selector)
