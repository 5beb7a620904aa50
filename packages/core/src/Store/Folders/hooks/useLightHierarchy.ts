import { useCallback, useState } from 'react'
import { loadLightHierarchyAction } from '../../Decks/DecksActions'
import { selectLightHierarchy } from '../../Decks/DecksSelectors'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { useAppSelector } from '../../Utils/useAppSelector'

/** All folders and decks with their names, for pickers, moves and counts. */
export function useLightHierarchy() {
  const dispatch = useAppDispatch()
  const lightHierarchy = useAppSelector(selectLightHierarchy)
  const [isHierarchyLoading, setIsHierarchyLoading] = useState(false)

  const loadHierarchy = useCallback(() => {
    setIsHierarchyLoading(true)
    dispatch(loadLightHierarchyAction({ onComplete: () => setIsHierarchyLoading(false) }))
  }, [dispatch])

  const { decks, folders } = lightHierarchy
  return {
    lightHierarchy,
    hasRootDecks: decks.length > 0,
    isHierarchyEmpty: decks.length === 0 && folders.length === 0,
    loadHierarchy,
    isHierarchyLoading,
  }
}
