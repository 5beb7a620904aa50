import { useAppSelector } from '../../Utils/useAppSelector'
import { selectUserIsGuest } from '../AuthSelectors'

export const useIsUserGuest = () => useAppSelector(selectUserIsGuest)
