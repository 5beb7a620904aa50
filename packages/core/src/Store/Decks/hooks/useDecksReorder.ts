import { prepareLayoutAnimation } from '@core/Platform/LayoutAnimation/prepareLayoutAnimation'
import { selectIsUploadingDecks } from '@core/Store/Import/ImportSelectors'
import { useCallback, useState } from 'react'
import { useLightHierarchy } from '../../Folders/hooks/useLightHierarchy'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { useAppSelector } from '../../Utils/useAppSelector'
import { reorderDecksAction } from '../DecksActions'

/** Reordering of the root decks outside folders. */
export function useDecksReorder() {
  const dispatch = useAppDispatch()
  const { isHierarchyEmpty } = useLightHierarchy()
  const isUploading = useAppSelector(selectIsUploadingDecks)
  const [isReordering, setIsReordering] = useState(false)

  const change = useCallback((isOn: boolean) => {
    prepareLayoutAnimation()
    setIsReordering(isOn)
  }, [])
  return {
    isReordering,
    isReorderAvailable: !isHierarchyEmpty && !isUploading,
    beginReorder: useCallback(() => change(true), [change]),
    finishReorder: useCallback(() => change(false), [change]),
    reorderDeck: useCallback(
      (fromIndex: number, toIndex: number) => {
        dispatch(reorderDecksAction({ fromIndex, toIndex }))
      },
      [dispatch],
    ),
  }
}
