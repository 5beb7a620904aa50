import { saveFile } from '.'

const mockFiles = new Map<string, string | undefined>()
/** Where the user wants the table. */
let mockPlace: string | undefined
jest.mock('expo', () => ({
  NativeModule: class {},
  requireOptionalNativeModule: () => ({
    async save(uri: string) {
      if (mockPlace) mockFiles.set(mockPlace, mockFiles.get(uri))
      return mockPlace !== undefined
    },
  }),
}))
jest.mock('expo-file-system', () => ({}))
jest.mock('../Files', () => ({
  files: {
    cacheDirectory: 'cache/',
    download: async (url: string, uri: string) => mockFiles.set(uri, `content of ${url}`),
    remove: async (uri: string) => mockFiles.delete(uri),
  },
}))

test.each([
  { place: 'content://downloads/1', saved: [['content://downloads/1', 'content of birds']] },
  { place: undefined, saved: [] },
])(
  'Android saves a table where the user wants it, and nothing without a place: $place',
  async ({ place, saved }) => {
    mockFiles.clear()
    mockPlace = place
    expect(await saveFile({ url: 'birds', name: 'Birds.csv', type: 'text/csv' })).toBe(place !== undefined)
    expect([...mockFiles]).toEqual(saved)
  },
)
