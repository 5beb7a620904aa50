import type { SearchIndex as Contract } from './types'

export const SearchIndex: Contract = { replaceItems: async () => undefined, listen: () => () => undefined }
