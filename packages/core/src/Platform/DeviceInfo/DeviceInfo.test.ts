import type { deviceInfo } from './index'

test.each([
  ['a known iPhone', 'iPhone15,4', 'iPhone', 'iPhone 15'],
  ['one newer than the app', 'iPhone99,1', 'iPhone', 'iPhone99,1'],
  ['an Android phone', null, 'Pixel 9', 'Pixel 9'],
])('tells the model of %s', (_, modelId, modelName, expected) => {
  jest.isolateModules(() => {
    jest.doMock('expo-device', () => ({ modelId, modelName, isDevice: true }))
    const loaded = require('./index') as { deviceInfo: typeof deviceInfo }
    expect(loaded.deviceInfo.modelName).toBe(expected)
  })
})
