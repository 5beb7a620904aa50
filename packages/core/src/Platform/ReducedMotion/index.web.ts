import type { UseReducedMotion } from './types'

const isReduced = typeof matchMedia === 'function' && matchMedia('(prefers-reduced-motion: reduce)').matches

export const useReducedMotion: UseReducedMotion = () => isReduced
