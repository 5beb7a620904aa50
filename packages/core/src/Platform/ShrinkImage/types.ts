export type ImageFile = { uri: string; name?: string; type?: string }

export type ShrinkOptions = {
  /** The largest allowed length of the longer side, in pixels. */
  maxSide: number
  /** From 0 to 1. */
  quality: number
}

/**
 * A copy within the allowed size. PNG stays PNG, and on phones WebP stays WebP, to keep transparency; all else becomes
 * JPEG, in browsers also photos that were saved as PNG.
 */
export type ShrinkImage = (image: ImageFile, options: ShrinkOptions) => Promise<ImageFile>
