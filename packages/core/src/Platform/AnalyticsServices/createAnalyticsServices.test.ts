import { startFirebaseOnPhone } from '@core/Testing/startFirebaseOnPhone'
import { createAnalyticsServices } from '.'

test('apps report to Firebase only when they are built with it, and in the form that it accepts', async () => {
  expect(createAnalyticsServices()).toEqual([])

  const phone = {
    logEvent: jest.fn(),
    setUserId: jest.fn(),
    setUserProperties: jest.fn(),
    initiateOnDeviceConversionMeasurementWithEmailAddress: jest.fn(),
  }
  startFirebaseOnPhone(phone)
  const [firebase] = createAnalyticsServices()
  firebase?.logEvent('a'.repeat(45), { count: 5 })
  firebase?.logSignUp({ option: 'google', mode: 'onetap' })
  firebase?.setUserId('me')
  firebase?.setUserProperties({ isNew: true })
  firebase?.initiateOnDeviceConversionMeasurementWithEmailAddress?.('me@school.example')
  firebase?.reset()
  await new Promise(setImmediate)
  expect(phone.logEvent.mock.calls).toEqual([
    ['a'.repeat(40), { count: 5 }],
    ['account_created', { option: 'google' }],
  ])
  expect(phone.setUserId.mock.calls).toEqual([['me'], [null]])
  expect(phone.setUserProperties).toHaveBeenCalledWith({ isNew: 'true' })
  expect(phone.initiateOnDeviceConversionMeasurementWithEmailAddress).toHaveBeenCalledWith(
    'me@school.example',
  )
})
