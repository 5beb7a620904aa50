import { useSelector } from 'react-redux'
import type { AppState } from '../AppState'

export const useAppSelector = useSelector.withTypes<AppState>()
