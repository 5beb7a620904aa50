import { useAppSelector } from '../../Utils/useAppSelector'
import { selectIsUserAuthorized } from '../AuthSelectors'

export const useIsUserAuthorized = () => useAppSelector(selectIsUserAuthorized)
