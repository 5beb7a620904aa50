import { useEffect } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { loadAITemplatesAction } from '../AITemplatesSlice'

/** Brings the stored list up to date whenever somebody begins to write. */
export function useLoadAITemplates() {
  const dispatch = useAppDispatch()
  useEffect(() => {
    dispatch(loadAITemplatesAction())
  }, [dispatch])
}
