import type { TextScanner as Contract } from './types'

export const TextScanner: Contract = { isSupported: false, scan: async () => undefined }
