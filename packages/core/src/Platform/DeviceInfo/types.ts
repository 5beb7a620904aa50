export type DeviceInfo = {
  /** The model's name as the system reports it, such as "Pixel 9"; "Browser" in a browser. */
  modelName: string
  /** The machine identifier, such as "iPhone15,4"; empty where there is none. */
  machineId: string
  isEmulator: boolean
  systemName: string
  systemVersion: string
  /** Empty on phones. */
  userAgent: string
  /** An id that stays the same for this device, or for this browser. */
  getDeviceID(): Promise<string>
}
