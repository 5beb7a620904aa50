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
  /** Only set for imports. Generated notes are added without a request. */
  notesCount?: number
  lastNoteId?: NoteId
}

type Progress = 'running' | 'loaded' | 'failed'

/**
 * Loads the notes of an import after the service has processed all of them. Only these can be discarded, never the
 * deck's earlier notes.
 */
export function useLoadImportedNotes({ deckId, notesCount, lastNoteId }: Options) {
  const dispatch = useAppDispatch()
  const isRunning = useAppSelector(state => selectPollingDecks(state).some(job => job.deckId === deckId))
  const [progress, setProgress] = useState<Progress>(notesCount === undefined ? 'loaded' : 'running')

  useEffect(() => {
    if (isRunning || progress !== 'running' || notesCount === undefined) return
    let isAwaited = true
    baseCallAPI(ImportAPI.getNewestNotes, deckId, notesCount).then(({ response, error }) => {
      // The user has discarded the import, and may already review other notes.
      if (!isAwaited) return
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
    return () => {
      isAwaited = false
    }
  }, [dispatch, deckId, notesCount, lastNoteId, isRunning, progress])

  return {
    isImporting: progress === 'running',
    /** The notes were imported but failed to load. */
    hasFailed: progress === 'failed',
    loadAgain: () => setProgress('running'),
  }
}
