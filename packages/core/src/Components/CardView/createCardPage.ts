import type { Theme } from '@core/DesignSystem/Themes/ThemeContext'
import type { DeckId } from '@core/Models/Deck'
import {
  replaceCachedAttachmentsWithBase64,
  replaceCachedClips,
} from '@core/Store/Offline/Attachments/localCopies'
import type { CardPage } from '../CardPage/HTMLView/types'
import { modifyHTMLForCardRendering } from '../CardPage/Html/modifyHTMLForCardRendering'
import {
  getInjectedJavaScript,
  ScrollToBackInjectedJavaScript,
} from '../CardPage/Messages/getInjectedJavaScript'
import type { SideLanguages } from '../CardPage/Page/CardPageSettings'
import { getFontFamily } from '../CardPage/Styles/cardFonts'
import { getAdditionalHTML } from '../CardPage/Styles/getAdditionalHTML'
import { loadSharedStyles } from '../CardPage/Styles/loadSharedStyles'
import type { CardPagePreset, FontSettingsData } from '../CardPage/types'
import type { CardSideSource } from './types'

export type CardPageContext = {
  deckId: DeckId
  theme: Pick<Theme, 'id' | 'colors'>
  fontSettingsData: FontSettingsData | null
  cardPreset?: CardPagePreset | null
  isTTSWholeTextEnabled?: boolean
  isOfflineModeActive: boolean
  showCursorPointer: boolean
  languages: SideLanguages
}

/** Scripts that run by themselves: elements, and handlers such as "onload". */
const SCRIPT = /<script\b[\s\S]*?(?:<\/script|$)|\son(?!click)[a-z]+\s*=\s*(?:"[^"]*"|'[^']*')/gi
/** Other sounds are held until the card is shown. */
const TIME_OR_TONES = /\bDate\b|set(Timeout|Interval)|requestAnimationFrame|AudioContext/

const checkIsTimed = (html: string) => html.match(SCRIPT)?.some(script => TIME_OR_TONES.test(script)) ?? false

/** The page of one side of a card, with its styles and scripts. */
export async function createCardPage(side: CardSideSource, context: CardPageContext): Promise<CardPage> {
  const { theme, fontSettingsData, cardPreset, isTTSWholeTextEnabled } = context
  const { isOfflineModeActive, deckId, languages } = context
  const { isCardReversed = false } = side
  const ttsMap =
    side.ttsMap && isOfflineModeActive ? await replaceCachedClips(side.ttsMap, deckId) : side.ttsMap
  const speech = {
    themeID: theme.id,
    ttsMap,
    isTTSWholeTextEnabled,
    isCardReversed,
    isFrontSideEmpty: !side.frontTTS,
    isBackSideEmpty: !side.backTTS,
  }
  const withAddresses = await modifyHTMLForCardRendering({
    ...speech,
    html: side.rawHtml,
    katexErrorColor: theme.colors.colors.red,
    fontSettingsData,
    cardPreset,
  })
  const body = await replaceCachedAttachmentsWithBase64(withAddresses, deckId, {
    isOffline: isOfflineModeActive,
  })
  const head = getAdditionalHTML(
    theme.colors,
    theme.id,
    fontSettingsData,
    cardPreset,
    context.showCursorPointer,
  )
  return {
    html: head + body,
    isTimed: checkIsTimed(withAddresses),
    injectedJavaScript: getInjectedJavaScript({ ...speech, isOfflineModeActive, languages }),
    onLoadInjectJavaScript: side.isAnswer ? ScrollToBackInjectedJavaScript(isCardReversed) : '',
    styles: await loadSharedStyles(withAddresses, getFontFamily(fontSettingsData, cardPreset)),
  }
}
