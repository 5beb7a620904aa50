export type ImageFile = { uri: string; name?: string; type?: string }

export type ShrinkOptions = {
  /** The longer side has at most as many pixels. */
  maxSide: number
  /** From 0 to 1. */
  quality: number
}

/** A copy that is no larger than asked for. PNG stays PNG, for its transparent ground; all else becomes JPEG. */
export type ShrinkImage = (image: ImageFile, options: ShrinkOptions) => Promise<ImageFile>
