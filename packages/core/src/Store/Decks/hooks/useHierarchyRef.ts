import { useRef } from 'react'
import { useAppSelector } from '../../Utils/useAppSelector'
import { selectDecksHierarchy } from '../DecksSelectors'

/** A ref to the current tree outside folders, for callbacks that must stay stable. */
export function useHierarchyRef() {
  const hierarchy = useAppSelector(selectDecksHierarchy)
  const ref = useRef(hierarchy)
  ref.current = hierarchy
  return ref
}
