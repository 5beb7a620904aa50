import { useDispatch } from 'react-redux'
import type { AppStore } from '../STORE'

export const useAppDispatch = useDispatch.withTypes<AppStore['dispatch']>()
