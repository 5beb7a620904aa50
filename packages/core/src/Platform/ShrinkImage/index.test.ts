import type { SaveOptions } from 'expo-image-manipulator'
import { shrinkImage } from '.'

jest.mock('expo-image-manipulator', () => {
  const saveAsync = async ({ format }: SaveOptions) => ({ uri: `file:///small.${format}` })
  const picture = { width: 9, height: 9, saveAsync }
  return {
    ...jest.requireActual('expo-image-manipulator'),
    ImageManipulator: { manipulate: () => ({ renderAsync: async () => picture }) },
  }
})

test.each([
  ['image/png', 'png'],
  ['image/webp', 'webp'],
  ['image/jpeg', 'jpeg'],
  ['image/heic', 'jpeg'],
  [undefined, 'jpeg'],
])('on phones, a smaller copy keeps the clear parts of a picture: %s becomes %s', async (type, format) => {
  const small = await shrinkImage({ uri: 'file:///photo', type }, { maxSide: 100, quality: 0.8 })
  expect(small).toEqual({ uri: `file:///small.${format}`, type: `image/${format}` })
})
