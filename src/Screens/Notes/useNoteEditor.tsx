import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { useRouteResult } from '@app/App/Navigation/useRouteResult'
import { createLazyView } from '@core/Components/Common/LazyView/createLazyView'
import { EditNoteBulletin } from '@core/Components/Notes/EditNoteBulletin'
import type { Deck } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { IS_WEB } from '@core/Platform/Flags'
import { type ReactNode, useState } from 'react'

const NoteEditor = createLazyView(async () => ({
  default: (await import('@app/Screens/Notes/noteScreens')).EditNoteOrCardView,
}))

type OnClose = (isDeleted: boolean) => void
type EditNote = (note: Note, onClose: OnClose) => void

/** Phones edit a note on its own screen, browsers in a dialog above the list. */
export function useNoteEditor(deck: Deck | undefined): { editNote: EditNote; dialog: ReactNode } {
  const navigation = useHomeNavigation()
  const expectResult = useRouteResult()
  const [edited, setEdited] = useState<{ note: Note; onClose: OnClose }>()
  if (!IS_WEB) {
    return {
      editNote: (note, onClose) => {
        if (!deck) return
        const resultTo = expectResult(onClose)
        navigation.navigate('EditNote', { deckId: deck.id, noteId: note.id, resultTo })
      },
      dialog: null,
    }
  }

  const dialog = deck && (
    <EditNoteBulletin
      deck={deck}
      note={edited?.note}
      renderEditor={options => <NoteEditor {...options} />}
      onClose={(isDeleted = false) => {
        setEdited(undefined)
        edited?.onClose(isDeleted)
      }}
    />
  )
  return { editNote: (note, onClose) => setEdited({ note, onClose }), dialog }
}
