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

type Progress = 'running' | 'loaded' | 'failed'

/**
 * Lists the notes of an import once the service has taken them all in. Only they can be dropped again, so what the
 * deck held before is never among them.
 */
export function useLoadImportedNotes({ deckId, notesCount, lastNoteId }: Options) {
  const dispatch = useAppDispatch()
  const isRunning = useAppSelector(state => selectPollingDecks(state).some(job => job.deckId === deckId))
  const [progress, setProgress] = useState<Progress>(notesCount === undefined ? 'loaded' : 'running')

  useEffect(() => {
    if (isRunning || progress !== 'running' || notesCount === undefined) return
    baseCallAPI(ImportAPI.getNewestNotes, deckId, notesCount).then(({ response, error }) => {
      if (error) {
        setProgress('failed')
        Alert.showError(error)
        return
      }
      const newest = response.data
      const end = newest.findIndex(({ id }) => id === lastNoteId)
      const imported = (end === -1 ? newest : newest.slice(0, end)).filter(
        ({ source }) => source === 'imported',
      )
      dispatch(aiStreamResetAction(undefined))
      dispatch(aiStreamAddNotesAction({ notes: imported.reverse() }))
      setProgress('loaded')
    })
  }, [dispatch, deckId, notesCount, lastNoteId, isRunning, progress])

  return {
    isImporting: progress === 'running',
    /** The deck has the notes, though they can't be listed. */
    hasFailed: progress === 'failed',
    loadAgain: () => setProgress('running'),
  }
}
