import type { ImageFile } from '../ShrinkImage/types'

export type TextScanner = {
  isSupported: boolean
  /**
   * Reads printed text with the camera. iPhones use the system's camera and write into the focused text. Elsewhere it
   * returns the text of a photo, or an empty text if there is none. `language` is that of the text, if it is known.
   */
  scan(takePhoto: () => Promise<ImageFile | undefined>, language?: string | null): Promise<string | undefined>
}
