import { shrinkImage } from '@core/Platform/ShrinkImage'
import { compressImage } from './compressImage'

jest.mock('@core/Platform/ShrinkImage', () => ({ shrinkImage: jest.fn(async image => image) }))

test.each([
  ['a drawing that was found', { uri: 'https://tavo.example/api/images/drawn/apple.png?v=1' }, 'image/png'],
  ['a photo that was found', { uri: 'https://photos.example/1?from=a.png.jpg' }, undefined],
  ['a photo of the device', { uri: 'file:///copy.png', type: 'image/jpeg' }, 'image/jpeg'],
])('%s keeps the ground that it has', async (_, image, type) => {
  expect(await compressImage(image, { maxSide: 100, quality: 1 })).toEqual({ ...image, type })
  expect(shrinkImage).toHaveBeenCalled()
})
