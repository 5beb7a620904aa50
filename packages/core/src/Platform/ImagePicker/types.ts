import type { ImageFile } from '../ShrinkImage/types'

export type PhotoSource = 'camera' | 'library'

/** "blocked" can only be undone in the settings of the device. */
type PhotoPermission = 'granted' | 'denied' | 'blocked'

export type ImagePicker = {
  /** Asks the user where that is still possible. */
  requestPermission(source: PhotoSource): Promise<PhotoPermission>
  /** Nothing when the user has changed their mind. Phones let them cut a square out of the photo where one is asked for. */
  pick(source: PhotoSource, isSquare?: boolean): Promise<ImageFile | undefined>
}
