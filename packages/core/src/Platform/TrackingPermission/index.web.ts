import type { ReadAdvertisingId, RequestTrackingPermission } from './types'

export const requestTrackingPermission: RequestTrackingPermission = async () => undefined
export const readAdvertisingId: ReadAdvertisingId = async () => undefined
