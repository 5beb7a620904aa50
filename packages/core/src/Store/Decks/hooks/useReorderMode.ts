import { prepareLayoutAnimation } from '@core/Platform/LayoutAnimation/prepareLayoutAnimation'
import { useCallback, useState } from 'react'
import { useLightHierarchy } from '../../Folders/hooks/useLightHierarchy'
import { useAppSelector } from '../../Utils/useAppSelector'
import { selectIsUploadingDecks } from '../DecksSelectors'

/** Whether the folders and decks of the home list are being put in order. */
export function useReorderMode() {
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
  }
}
