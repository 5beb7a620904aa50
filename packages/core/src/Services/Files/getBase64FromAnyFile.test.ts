import { getBase64FromAnyFile } from './getBase64FromAnyFile'

test('a missing file is an error, not a picture with the words of the answer', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('File not found', { status: 404 }))
  await expect(getBase64FromAnyFile({ uri: 'file:///photo.jpg' })).rejects.toThrow('404')
})
