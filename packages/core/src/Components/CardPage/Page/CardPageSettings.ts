import type { MaskDimensions } from '@core/Components/ImageOcclusion/Appearance/cardMasks'

export type SpeechClip = {
  url: string
  /** The index of the marked text that this clip speaks. */
  mark: number
}

export type SideSpeech =
  /** The button does nothing. */
  | { by: 'nobody' }
  /** The app speaks the whole side. */
  | { by: 'device' }
  /** The page plays the texts that are marked on the side. */
  | { by: 'clips'; clips: readonly SpeechClip[] }

export type SideLanguages = { front?: string | null; back?: string | null }

/** What the page's script knows about the card and the device. */
export type CardPageSettings = {
  documentID: string
  icons: { play: string; pause: string }
  /** Shown offline for pictures that are not on the device. */
  failedImage: string | null
  speech: { front: SideSpeech; back: SideSpeech }
  maskDimensions: { mobile: MaskDimensions; tablet: MaskDimensions }
  /** Names for screen readers, in the language of the app. */
  names: { language: string; picture: string; listen: string }
  /** Whether the Tab key reaches the card, so that keys scroll it. */
  isTabStop: boolean
  /** The languages of both sides, as far as the deck knows them. */
  languages: SideLanguages
  /** The id of the content that gets padding below, so that nothing covers its end. */
  paddedContentID: string | null
}
