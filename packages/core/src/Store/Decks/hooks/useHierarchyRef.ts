import { useRef } from 'react'
import { useAppSelector } from '../../Utils/useAppSelector'
import { selectDecksHierarchy } from '../DecksSelectors'

/** The present tree of the decks outside folders, for callbacks that must not change with it. */
export function useHierarchyRef() {
  const hierarchy = useAppSelector(selectDecksHierarchy)
  const ref = useRef(hierarchy)
  ref.current = hierarchy
  return ref
}
