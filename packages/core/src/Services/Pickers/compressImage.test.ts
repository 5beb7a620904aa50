import { files } from '@core/Platform/Files'
import { shrinkImage } from '@core/Platform/ShrinkImage'
import { compressImage } from './compressImage'

jest.mock('@core/Platform/ShrinkImage', () => ({ shrinkImage: jest.fn(async image => image) }))

test.each([
  ['a drawing that was found', { uri: 'https://tavo.example/api/images/drawn/apple.png?v=1' }, 'image/png'],
  ['a photo that was found', { uri: 'https://photos.example/1?from=a.png.jpg' }, undefined],
  ['a photo of the device', { uri: 'file:///copy.png', type: 'image/jpeg' }, 'image/jpeg'],
])('the type of %s is the given one, or else that of its address', async (_, image, type) => {
  expect(await compressImage(image, { maxSide: 100, quality: 1 })).toEqual({ ...image, type })
  expect(shrinkImage).toHaveBeenCalled()
})

test.each([
  ['an animated picture in WebP stays as it is', '\x02', false],
  ['a still picture in WebP becomes smaller', '\x10', true],
])('%s', async (_, flags, isShrunk) => {
  jest.mocked(shrinkImage).mockClear()
  const header = `RIFF\0\0\0\0WEBPVP8X\x0a\0\0\0${flags}`
  jest.spyOn(files, 'readBytes').mockResolvedValue(new TextEncoder().encode(header))
  await compressImage({ uri: 'blob:1', type: 'image/webp' }, { maxSide: 100, quality: 1 })
  expect(jest.mocked(shrinkImage).mock.calls).toHaveLength(isShrunk ? 1 : 0)
})
