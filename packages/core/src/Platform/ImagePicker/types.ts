import type { ImageFile } from '../ShrinkImage/types'

export type PhotoSource = 'camera' | 'library'

/** "blocked" can only be changed in the device's settings. */
type PhotoPermission = 'granted' | 'denied' | 'blocked'

export type ImagePicker = {
  /** Asks the user, if that is still possible. */
  requestPermission(source: PhotoSource): Promise<PhotoPermission>
  /** Undefined if the user cancels. On phones the user can crop the photo to a square if `isSquare` is set. */
  pick(source: PhotoSource, isSquare?: boolean): Promise<ImageFile | undefined>
}
