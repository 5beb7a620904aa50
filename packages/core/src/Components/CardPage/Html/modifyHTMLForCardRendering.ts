import type { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import type { CardTextToSpeechMap } from '@core/Models/Card'
import type { DeckId } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import type { CardPagePreset, FontSettingsData } from '../types'
import { adjustAudioButtons } from './adjustAudioButtons'
import { adjustColorsForTheme } from './adjustColorsForTheme'
import { adjustFontSettings } from './adjustFontSettings'
import { adjustImageOcclusionLibraryDecks } from './adjustImageOcclusion'
import { adjustLists } from './adjustLists'
import { adjustSeparator } from './adjustSeparator'
import { adjustTTSButton, checkIsCardTTSEnabled } from './adjustTTSButton'
import { changeOutsideCode } from './extractHtmlTags'
import { addImagePlaceholderError, addImagePlaceholderLoadEvent, wrapImagesWithStyle } from './images'
import { removeNavigation } from './removeNavigation'
import { stripUnnecessaryStyles } from './stripUnnecessaryStyles'

export type CardRenderingOptions = {
  deckId: DeckId
  /** One side of a card, as the service made it. */
  html: string
  themeID: ThemeID
  isTTSWholeTextEnabled?: boolean
  ttsMap?: CardTextToSpeechMap | null
  /** Pictures and sounds come from the device. */
  isOfflineModeActive?: boolean
  isFrontSideEmpty: boolean
  isBackSideEmpty: boolean
  isCardReversed: boolean
  katexErrorColor: string
  fontSettingsData?: FontSettingsData | null
  cardPreset?: CardPagePreset | null
}

/** The body of a card page: the card's HTML made fit for the theme, the deck's settings and the page's script. */
export async function modifyHTMLForCardRendering(options: CardRenderingOptions): Promise<string> {
  const { themeID, ttsMap, isTTSWholeTextEnabled, cardPreset } = options

  let html = removeNavigation(stripUnnecessaryStyles(options.html))
  html = addImagePlaceholderLoadEvent(html)
  if (IS_WEB) html = wrapImagesWithStyle(html)
  html = adjustColorsForTheme(html, themeID)
  html = adjustFontSettings(html, options.fontSettingsData, cardPreset)
  html = adjustImageOcclusionLibraryDecks(html)
  html = adjustLists(html)
  html = adjustAudioButtons(html, themeID)
  html = adjustSeparator(html, cardPreset?.separatorImageUrl)

  if (checkIsCardTTSEnabled(isTTSWholeTextEnabled, ttsMap)) {
    const { isBackSideEmpty, isFrontSideEmpty, isCardReversed } = options
    html = adjustTTSButton(
      html,
      themeID,
      isBackSideEmpty,
      isFrontSideEmpty,
      isCardReversed,
      ttsMap,
      isTTSWholeTextEnabled,
    )
  }
  if (options.isOfflineModeActive) {
    html = addImagePlaceholderError(html, themeID)
  }
  if (html.includes('$$')) {
    const { highlightKatexFormulas } = await import('./highlightKatexFormulas')
    html = changeOutsideCode(html, text => highlightKatexFormulas(text, options.katexErrorColor))
  }
  if (html.includes('<code')) {
    const { highlightCode } = await import('./highlightCode')
    html = highlightCode(html)
  }
  return html
}
