import { prepareLayoutAnimation } from '@core/Platform/LayoutAnimation/prepareLayoutAnimation'
import { selectIsSendingDecks } from '@core/Store/Import/ImportSelectors'
import { useCallback, useState } from 'react'
import { useLightHierarchy } from '../../Folders/hooks/useLightHierarchy'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { useAppSelector } from '../../Utils/useAppSelector'
import { reorderDecksAction } from '../DecksActions'

/** Reorders the root decks outside folders. */
export function useDecksReorder() {
  const dispatch = useAppDispatch()
  const { isHierarchyEmpty } = useLightHierarchy()
  const isSending = useAppSelector(selectIsSendingDecks)
  const [isReordering, setIsReordering] = useState(false)

  const change = useCallback((isOn: boolean) => {
    prepareLayoutAnimation()
    setIsReordering(isOn)
  }, [])
  return {
    isReordering,
    isReorderAvailable: !isHierarchyEmpty && !isSending,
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
