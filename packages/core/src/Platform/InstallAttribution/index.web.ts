import type { InstallAttribution as Contract } from './types'

export const InstallAttribution: Contract = { start: async () => {}, listen: () => () => {} }
