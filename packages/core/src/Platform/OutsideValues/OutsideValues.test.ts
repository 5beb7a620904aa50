import { startFirebaseOnPhone } from '@core/Testing/startFirebaseOnPhone'
import { DeviceEventEmitter } from 'react-native'

test('apps that are built with Firebase take its current values, and hear of changes', async () => {
  const setConfigSettings = jest.fn(async () => ({ constants: {} }))
  startFirebaseOnPhone({
    setConfigSettings,
    fetchAndActivate: async () => ({
      result: true,
      constants: { values: { deckPublishMinCardsCount: { value: '5', source: 'remote' } } },
    }),
    onConfigUpdated() {},
    removeConfigUpdateRegistration() {},
  })
  const { outsideValues }: typeof import('.') = require('.')
  expect(await outsideValues?.fetch()).toEqual({ deckPublishMinCardsCount: '5' })
  expect(setConfigSettings).toHaveBeenCalledWith(
    '[DEFAULT]',
    expect.objectContaining({ minimumFetchInterval: 0 }),
  )

  const onUpdate = jest.fn()
  const stop = outsideValues?.subscribe(onUpdate)
  const change = { appName: '[DEFAULT]', resultType: 'success', updatedKeys: [] }
  await new Promise(setImmediate)
  DeviceEventEmitter.emit('rnfb_on_config_updated', change)
  stop?.()
  await new Promise(setImmediate)
  DeviceEventEmitter.emit('rnfb_on_config_updated', change)
  expect(onUpdate).toHaveBeenCalledTimes(1)
})
