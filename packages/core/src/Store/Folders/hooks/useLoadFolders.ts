import { useCallback } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { loadFoldersAction } from '../FoldersActions'

export function useLoadFolders() {
  const dispatch = useAppDispatch()
  const loadFolders = useCallback(() => {
    dispatch(loadFoldersAction())
  }, [dispatch])
  return { loadFolders }
}
