import type { ImageFile } from '../ShrinkImage/types'

export type TextScanner = {
  isSupported: boolean
  /**
   * Reads a printed text with the camera. iPhones have a camera for it, and write into the text that is being edited.
   * Elsewhere the text of a photo is the answer, an empty one when there is none on it.
   */
  scan(takePhoto: () => Promise<ImageFile | undefined>): Promise<string | undefined>
}
