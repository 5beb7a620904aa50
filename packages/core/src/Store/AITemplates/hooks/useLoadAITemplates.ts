import { useEffect } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { loadAITemplatesAction } from '../AITemplatesSlice'

/** Reloads the stored list when the user starts to write a note. */
export function useLoadAITemplates() {
  const dispatch = useAppDispatch()
  useEffect(() => {
    dispatch(loadAITemplatesAction())
  }, [dispatch])
}
