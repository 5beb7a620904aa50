import type { OpenFastStore } from './types'

export const openFastStore: OpenFastStore = () => null
