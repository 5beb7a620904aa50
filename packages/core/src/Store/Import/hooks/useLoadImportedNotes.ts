import { baseCallAPI } from '@core/API/callAPI'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { DeckId } from '@core/Models/Deck'
import type { NoteId } from '@core/Models/Note'
import { selectPollingDecks } from '@core/Store/Decks/DecksSelectors'
import { aiStreamAddNotesAction, aiStreamResetAction } from '@core/Store/Notes/NotesSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useEffect, useState } from 'react'
import { ImportAPI } from '../ImportAPI'

type Options = {
  deckId: DeckId
  /** Nothing is loaded without it: generated notes come by themselves. */
  notesCount?: number
  lastNoteId?: NoteId
}

/**
 * Lists the notes of an import once the service has taken them all in. Only they can be dropped again, so what the
 * deck held before is never among them.
 */
export function useLoadImportedNotes({ deckId, notesCount, lastNoteId }: Options) {
  const dispatch = useAppDispatch()
  const isRunning = useAppSelector(state => selectPollingDecks(state).some(job => job.deckId === deckId))
  const [isLoaded, setIsLoaded] = useState(notesCount === undefined)

  useEffect(() => {
    if (isRunning || isLoaded || notesCount === undefined) return
    baseCallAPI(ImportAPI.getNewestNotes, deckId, notesCount).then(({ response, error }) => {
      setIsLoaded(true)
      if (error) return Alert.showError(error)
      const newest = response.data
      const end = newest.findIndex(({ id }) => id === lastNoteId)
      const imported = (end === -1 ? newest : newest.slice(0, end)).filter(
        ({ source }) => source === 'imported',
      )
      dispatch(aiStreamResetAction(undefined))
      dispatch(aiStreamAddNotesAction({ notes: imported.reverse() }))
    })
  }, [dispatch, deckId, notesCount, lastNoteId, isRunning, isLoaded])

  return { isImporting: !isLoaded }
}
