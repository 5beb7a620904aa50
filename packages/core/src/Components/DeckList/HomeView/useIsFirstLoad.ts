import { selectFoldersContentState } from '@core/Store/Folders/FoldersSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useState } from 'react'

/** True until the first decks and the folders have both come: those that come later would push the others down. */
export function useIsFirstLoad(areFirstDecksLoading: boolean) {
  const areFoldersLoading = useAppSelector(state => selectFoldersContentState(state).state === 'loading')
  const [wasFirstLoad, setWasFirstLoad] = useState(areFirstDecksLoading)
  const isFirstLoad = areFirstDecksLoading || (wasFirstLoad && areFoldersLoading)
  if (isFirstLoad !== wasFirstLoad) setWasFirstLoad(isFirstLoad)
  return isFirstLoad
}
