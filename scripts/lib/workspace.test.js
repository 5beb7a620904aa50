const { buildWhenChanged } = require('./workspace.mjs')

test('after an interrupted build, the former sources are built anew as well', async () => {
  const build = jest.fn()
  const start = (settings, step) =>
    buildWhenChanged({ name: 'test', sources: [], result: 'package.json', salt: settings }, step)
  await start('former', build)
  await expect(start('other', () => Promise.reject(new Error('Interrupted')))).rejects.toThrow('Interrupted')

  build.mockClear()
  await start('former', build)
  expect(build).toHaveBeenCalledTimes(1)
  await start('former', build)
  expect(build).toHaveBeenCalledTimes(1)
})
