import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { CardSpeechPart } from '@core/Models/Card'
import { IS_ANDROID, IS_WEB } from '@core/Platform/Flags'
import { SIDE_IDS } from '../classNames'
import {
  checkIsCardTTSGenerating,
  listPartsForDevice,
  type SpeechButtonOptions,
} from '../Html/adjustTTSButton'
import { AUDIO_ICON_MAP } from '../Icons/audioIcons'
import { FAILED_IMAGE_MAP } from '../Icons/failedImages'
import type { CardPageSettings, SideLanguages, SideSpeech } from '../Page/CardPageSettings'
import { CARD_MASK_DIMENSIONS } from '../Styles/occlusionStyles'
import { DOCUMENT_ID } from './documentID'

type Options = SpeechButtonOptions & {
  /** True when pictures and sounds come from the device. */
  isOfflineModeActive: boolean
  languages: SideLanguages
}

/** Escaped, so that a text in a value cannot end the script element. */
const toScriptValue = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c')

const getAnswerID = (isCardReversed: boolean) =>
  isCardReversed ? SIDE_IDS.front.content : SIDE_IDS.back.content

/** Parts without a clip are skipped, but each clip keeps its own marked text. */
const createClips = (parts: readonly CardSpeechPart[]) =>
  [...parts]
    .sort((one, other) => one.string_index - other.string_index)
    .flatMap(({ audio_file, string_index: mark }) => (audio_file ? { url: audio_file, mark } : []))

function getSideSpeech(
  isEmpty: boolean,
  isWholeText: boolean | undefined,
  parts: CardSpeechPart[] = [],
): SideSpeech {
  if (isEmpty) return { by: 'nobody' }
  if (listPartsForDevice(parts).length > 0) return { by: 'device' }
  if (parts.length > 0 && !checkIsCardTTSGenerating(parts)) return { by: 'clips', clips: createClips(parts) }
  return { by: isWholeText ? 'device' : 'nobody' }
}

/** The first script of a card page: starts the page's own script with its settings. */
export function getInjectedJavaScript(options: Options) {
  const { ttsMap, isTTSWholeTextEnabled, isFrontSideEmpty, isBackSideEmpty, isCardReversed } = options
  const isFrontEmpty = isCardReversed ? isBackSideEmpty : isFrontSideEmpty
  const isBackEmpty = isCardReversed ? isFrontSideEmpty : isBackSideEmpty
  const settings: CardPageSettings = {
    documentID: DOCUMENT_ID,
    icons: { play: AUDIO_ICON_MAP.play[options.themeID], pause: AUDIO_ICON_MAP.pause[options.themeID] },
    failedImage: options.isOfflineModeActive ? FAILED_IMAGE_MAP[options.themeID] : null,
    speech: {
      front: getSideSpeech(isFrontEmpty, isTTSWholeTextEnabled, ttsMap?.front),
      back: getSideSpeech(isBackEmpty, isTTSWholeTextEnabled, ttsMap?.back),
    },
    names: {
      language: CoreI18n.getLocale(),
      picture: CoreI18n.t('Spoken_Picture'),
      listen: CoreI18n.t('Spoken_Listen'),
    },
    isTabStop: IS_WEB,
    languages: options.languages,
    maskDimensions: CARD_MASK_DIMENSIONS,
    paddedContentID: IS_ANDROID ? getAnswerID(isCardReversed) : null,
  }
  return `cardPage.start(${toScriptValue(settings)});`
}

/** For the answer side: run when its page comes into view. */
export const ScrollToBackInjectedJavaScript = (isCardReversed: boolean) =>
  `cardPage.scrollToAnswer(${toScriptValue(getAnswerID(isCardReversed))});`
