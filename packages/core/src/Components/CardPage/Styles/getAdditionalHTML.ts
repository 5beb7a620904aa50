import type { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ThemeColors } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { IS_WEB } from '@core/Platform/Flags'
import {
  AUDIO_PLAY_BUTTON_ACTIVE_CLASS_NAME,
  AUDIO_PLAY_BUTTON_CLASS_NAME,
  AUDIO_PLAY_BUTTON_ICON_CLASS_NAME,
  IMAGE_ATTACHMENT_CLASS_NAME,
  IMAGE_PLACEHOLDER_CLASS_NAME,
  LOADED_IMAGE_CLASS_NAME,
  TEXT_TO_SPEECH_CONTAINER_CLASS_NAME,
  TEXT_TO_SPEECH_ICON_CLASS_NAME,
  TEXT_TO_SPEECH_PAUSE_CLASS_NAME,
} from '../classNames'
import { LOADING_IMAGE_MAP } from '../Icons/loadingImages'
import type { CardPagePreset, FontSettingsData } from '../types'
import { createStyleElement } from './createStyleElement'
import { getStylesForCardRendering } from './getStylesForCardRendering'

const BUTTON_FEEDBACK = IS_WEB
  ? `
.${AUDIO_PLAY_BUTTON_CLASS_NAME}:hover { opacity: 0.7; }
.${AUDIO_PLAY_BUTTON_CLASS_NAME}:focus-visible { opacity: 0.5; }`
  : ''

const getFocusRing = ({ system }: ThemeColors) =>
  createStyleElement(`body:focus-visible { outline: 2px solid ${system.primary}; outline-offset: -2px; }`)

const getAudioTagsAdditionalHTML = ({ surface, system }: ThemeColors) =>
  createStyleElement(`
audio { display: none; }
.${AUDIO_PLAY_BUTTON_CLASS_NAME} { display: flex; align-items: center; justify-content: center; width: 45px; height: 45px; margin: 10px auto 20px; border-radius: 25px; background: ${surface.surface2}; cursor: pointer; transition: opacity 0.3s; }
.${AUDIO_PLAY_BUTTON_ACTIVE_CLASS_NAME} { background: ${system.primary}; }
.${AUDIO_PLAY_BUTTON_ICON_CLASS_NAME} { width: 26px; height: 30px; object-fit: scale-down; border-radius: 0 !important; }${BUTTON_FEEDBACK}`)

const getTextToSpeechAdditionalHTML = ({ surface, system }: ThemeColors) =>
  createStyleElement(`
.${TEXT_TO_SPEECH_CONTAINER_CLASS_NAME} { display: inline-flex; align-items: center; justify-content: center; width: 45px; height: 45px; margin-top: 20px; border-radius: 25px; background: ${surface.surface2}; cursor: pointer; }
.${TEXT_TO_SPEECH_PAUSE_CLASS_NAME} { background: ${system.primary}; }
.${TEXT_TO_SPEECH_ICON_CLASS_NAME} { width: 30px; height: 26px; margin: 0 auto; border-radius: 0 !important; }`)

const getImagePlaceholderAdditionalHTML = (themeID: ThemeID) =>
  createStyleElement(`
.${IMAGE_PLACEHOLDER_CLASS_NAME} { width: auto; ${IS_WEB ? '' : 'height: auto;'} background: url("${LOADING_IMAGE_MAP[themeID]}") center / 65px 65px no-repeat; }
.${IMAGE_PLACEHOLDER_CLASS_NAME}:not(.${LOADED_IMAGE_CLASS_NAME}) { min-width: 65px; min-height: 65px; }`)

const ImageAttachmentAdditionalHTML = createStyleElement(
  `.${IMAGE_ATTACHMENT_CLASS_NAME} { width: auto; height: auto; margin-top: ${Spacing.Four}px; margin-bottom: ${Spacing.Four}px; }`,
)

const getCardPresetCustomCss = (customCss?: string | null) => (customCss ? createStyleElement(customCss) : '')

/** The head of a card page. Later styles win, so the preset's own rules come last. */
export const getAdditionalHTML = (
  colors: ThemeColors,
  themeID: ThemeID,
  fontSettingsData: FontSettingsData | null | undefined,
  cardPreset: CardPagePreset | null | undefined,
  showCursorPointer = false,
) =>
  [
    getStylesForCardRendering(colors, themeID, fontSettingsData, cardPreset, showCursorPointer),
    getFocusRing(colors),
    getAudioTagsAdditionalHTML(colors),
    getTextToSpeechAdditionalHTML(colors),
    getImagePlaceholderAdditionalHTML(themeID),
    ImageAttachmentAdditionalHTML,
    getCardPresetCustomCss(cardPreset?.customCss),
  ].join('\n')
