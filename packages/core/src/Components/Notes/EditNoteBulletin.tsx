import { FullScreenBulletin } from '@core/Components/Common/FullScreenBulletin/FullScreenBulletin'
import type { NoteEditorHandle } from '@core/Components/NoteEditor/EditNote/EditNoteOrCardView'
import type {
  DeletePayload,
  EditNoteOptions,
  UpdatePayload,
} from '@core/Components/NoteEditor/EditNote/useEditNote'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { useLogEventOnIsVisible } from '@core/Services/Analytics/hooks/useLogEventOnIsVisible'
import { deleteNotesAction, updateNoteAction } from '@core/Store/Notes/NotesActions'
import type { Result } from '@core/Store/Utils/Completion'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { Fragment, type ReactNode, type Ref, useState } from 'react'

type Props = {
  /** The sheet is open while this is set. */
  note: Note | undefined
  deck: Deck
  /** Renders the form. Passed in by the caller, so that the editor loads only when it is needed. */
  renderEditor: (options: EditNoteOptions & { ref: Ref<NoteEditorHandle>; isInDialog: true }) => ReactNode
  onClose: (isDeleted?: boolean) => void
  onSuccessComplete?: (note: Note) => void
  /** Deletes the note. By default the sheet deletes it itself. */
  onDeleteNote?: (payload: DeletePayload) => void
}

/** Edits a note above the list that contains it. */
export function EditNoteBulletin({ note, deck, renderEditor, onClose, ...props }: Props) {
  const dispatch = useAppDispatch()
  const [editor, setEditor] = useState<NoteEditorHandle | null>(null)
  useLogEventOnIsVisible(note !== undefined, 'view_card_editor_screen', { type: 'modify' })

  const updateData = ({ onComplete, ...content }: UpdatePayload) => {
    const complete = (result: Result<Note>) => {
      onComplete(result)
      if (result.data) props.onSuccessComplete?.(result.data)
    }
    dispatch(updateNoteAction({ ...content, onComplete: complete }))
  }
  const deleteNote = ({ id, ...payload }: DeletePayload) => {
    dispatch(deleteNotesAction({ ...payload, ids: [id] }))
  }

  return (
    <FullScreenBulletin
      title={CoreI18n.t('EditNoteOrCardBulletin_Title', { numberOfCards: 1 })}
      // The editor has a header of its own. Until it has loaded, this one leads back.
      isHeaderHidden={editor !== null}
      isBackdropTouchableDisabled
      isVisible={note !== undefined}
      webSize="xLarge"
      onClose={() => (editor ? editor.close() : onClose())}
    >
      {note && (
        // A changed note needs a new form.
        <Fragment key={JSON.stringify(note)}>
          {renderEditor({
            ref: setEditor,
            isInDialog: true,
            data: note,
            deck,
            updateData,
            deleteData: props.onDeleteNote ?? deleteNote,
            onClose,
          })}
        </Fragment>
      )}
    </FullScreenBulletin>
  )
}
