import { useReducedMotion as useSystemSetting } from 'react-native-reanimated'
import type { UseReducedMotion } from './types'

export const useReducedMotion: UseReducedMotion = useSystemSetting
