import { useCallback } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { aiStreamResetAction } from '../NotesSlice'

export function useAIStreamReset() {
  const dispatch = useAppDispatch()
  return {
    resetAIStreamNotes: useCallback(() => {
      dispatch(aiStreamResetAction(undefined))
    }, [dispatch]),
  }
}
