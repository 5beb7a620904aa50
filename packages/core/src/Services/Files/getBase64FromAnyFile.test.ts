import { getBase64FromAnyFile } from './getBase64FromAnyFile'

test('a missing file is an error, although phones answer with a text', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('File not found', { status: 404 }))
  await expect(getBase64FromAnyFile({ uri: 'file:///photo.jpg' })).rejects.toThrow('404')
})
