import { pasteImage } from './pasteImage'

type Content = { text?: string; address?: string; image?: string }

let mockContent: Content
/** Before each of these, an iPhone asks its user. */
const mockRead = jest.fn((name: keyof Content) => mockContent[name] ?? null)
jest.mock('expo-clipboard', () => ({
  hasUrlAsync: async () => mockContent.address !== undefined,
  getUrlAsync: async () => mockRead('address'),
  hasImageAsync: async () => mockContent.image !== undefined,
  getImageAsync: async () => ({ data: mockRead('image') }),
  getStringAsync: async () => mockRead('text'),
}))

test.each<[content: Content, questions: number, picture: string | undefined]>([
  [{ text: 'A river' }, 0, undefined],
  [{ address: 'https://birds.example/owl.png' }, 1, 'https://birds.example/owl.png'],
  [{ image: 'data:image/jpeg;base64,AA==' }, 1, 'data:image/jpeg;base64,AA=='],
])('questions of an iPhone after a paste of %j: %i', async (content, questions, picture) => {
  mockContent = content
  mockRead.mockClear()
  const added: string[] = []
  await pasteImage(({ uri }) => added.push(uri))
  expect(mockRead).toHaveBeenCalledTimes(questions)
  expect(added).toEqual(picture ? [picture] : [])
})
