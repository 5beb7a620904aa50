import type { MaskDimensions } from '@core/Components/ImageOcclusion/Appearance/cardMasks'

export type SpeechClip = {
  url: string
  /** Which of the side's marked texts it speaks. */
  mark: number
}

export type SideSpeech =
  /** Nothing happens when its button is pressed. */
  | { by: 'nobody' }
  /** The app speaks the whole side. */
  | { by: 'device' }
  /** The page plays the texts that are marked on the side. */
  | { by: 'clips'; clips: readonly SpeechClip[] }

export type SideLanguages = { front?: string | null; back?: string | null }

/** All that the page's script has to know of the card and the device. */
export type CardPageSettings = {
  documentID: string
  icons: { play: string; pause: string }
  /** Stands in for pictures that are not on the device, while there is no connection. */
  failedImage: string | null
  speech: { front: SideSpeech; back: SideSpeech }
  maskDimensions: { mobile: MaskDimensions; tablet: MaskDimensions }
  /** What screen readers call that which has no words, in the language of the app. */
  names: { language: string; picture: string; listen: string }
  /** The Tab key leads to the card, which then scrolls by keys. */
  isTabStop: boolean
  /** In which language the sides are written, as far as the deck knows it. */
  languages: SideLanguages
  /** The id of the content that needs air below it, so that nothing lies over its end. */
  paddedContentID: string | null
}
