import type { ImageFile } from '../ShrinkImage/types'

export type TextScanner = {
  isSupported: boolean
  /**
   * Reads printed text with the camera. iPhones use the system's camera and write into the focused text. Elsewhere it
   * returns the text of a photo, or an empty text if there is none.
   */
  scan(takePhoto: () => Promise<ImageFile | undefined>): Promise<string | undefined>
}
