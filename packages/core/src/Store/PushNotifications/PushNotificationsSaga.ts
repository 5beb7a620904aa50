import { callAPI } from '@core/API/callAPI'
import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { deviceInfo } from '@core/Platform/DeviceInfo'
import { PLATFORM_OS } from '@core/Platform/Flags'
import { Notifications } from '@core/Platform/Notifications'
import { LogError } from '@core/Services/CrashReporting/Log'
import { Reminders } from '@core/Services/Reminders/reminders'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { createDeckSucceededAction } from '@core/Store/Decks/DecksActions'
import { cloneDeckSucceededAction } from '@core/Store/Library/LibraryActions'
import { createAction } from '@reduxjs/toolkit'
import { call, delay, takeLatest } from 'typed-redux-saga'

export const PushNotificationsAPI = {
  saveDeviceToken: (firebase_token: string, device_id: string) =>
    fetchInternalAuthorized({
      path: 'devices',
      requestInit: { method: 'POST', body: JSON.stringify({ device_id, firebase_token, os: PLATFORM_OS }) },
    }),
  deleteDeviceToken: (deviceId: string) =>
    fetchInternalAuthorized({
      path: `devices/${deviceId}`,
      requestInit: { method: 'DELETE' },
      config: { maskedPath: 'devices/{deviceId}' },
    }),
}

/** Asks for the permission, and sends the device's push token to the service. */
export const getUserDeviceTokenAction = createAction('pushNotifications/getUserDeviceToken')
/** Called when the user turns reminders off. */
export const deleteUserDeviceTokenAction = createAction('pushNotifications/deleteUserDeviceToken')

/** Milliseconds before each retry: the messaging service is often unavailable for a moment. */
const PAUSES = [500, 1000]

function* getPushToken() {
  for (const pause of PAUSES) {
    try {
      return yield* call(Notifications.getPushToken)
    } catch {
      yield* delay(pause)
    }
  }
  return yield* call(Notifications.getPushToken)
}

function* registerDevice() {
  try {
    if ((yield* call(Reminders.requestPermission)) !== 'granted' || !Reminders.checkIsEnabled()) return
    const token = yield* getPushToken()
    if (!token) return
    const deviceId = yield* call(deviceInfo.getDeviceID)
    yield* callAPI(PushNotificationsAPI.saveDeviceToken, token, deviceId)
  } catch (error) {
    LogError(error, { prefix: 'PushNotifications' })
  }
}

function* forgetDevice() {
  const deviceId = yield* call(deviceInfo.getDeviceID)
  yield* callAPI(PushNotificationsAPI.deleteDeviceToken, deviceId)
}

const rememberDeck = () => SyncStorage.setBool(SyncStorageKey.PushConditionHasAddedDeck, true)

export function* PushNotificationsSaga() {
  // Together, so that a registration that still waits for its push token does not undo the removal.
  yield* takeLatest([getUserDeviceTokenAction, deleteUserDeviceTokenAction], action =>
    getUserDeviceTokenAction.match(action) ? registerDevice() : forgetDevice(),
  )
  yield* takeLatest([createDeckSucceededAction, cloneDeckSucceededAction], rememberDeck)
}
