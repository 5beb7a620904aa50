import { useCallback } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { reorderFoldersAction } from '../FoldersActions'

export function useFoldersReorder() {
  const dispatch = useAppDispatch()
  const reorderFolder = useCallback(
    (fromIndex: number, toIndex: number) => {
      dispatch(reorderFoldersAction({ fromIndex, toIndex }))
    },
    [dispatch],
  )
  return { reorderFolder }
}
