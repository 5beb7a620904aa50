export type PhotoSource = 'camera' | 'library'

export type PhotoFile = { uri: string; name?: string; type?: string }

/** "blocked" can only be undone in the settings of the device. */
export type PhotoPermission = 'granted' | 'denied' | 'blocked'

export type ShrinkOptions = {
  /** The longer side has at most as many pixels. */
  maxSide: number
  /** From 0 to 1. */
  quality: number
}

export type ImagePicker = {
  /** Asks the user where that is still possible. */
  requestPermission(source: PhotoSource): Promise<PhotoPermission>
  /** Nothing when the user has changed their mind. */
  pick(source: PhotoSource): Promise<PhotoFile | undefined>
  /** A smaller copy of the picture. */
  shrink(photo: PhotoFile, options: ShrinkOptions): Promise<PhotoFile>
}
