import type { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { AUDIO_PLAY_BUTTON_CLASS_NAME, AUDIO_PLAY_BUTTON_ICON_CLASS_NAME } from '../classNames'
import { AUDIO_ICON_MAP } from '../Icons/audioIcons'

/** Each sound gets our own button. The page's script finds it right before the sound. */
export const adjustAudioButtons = (html: string, themeID: ThemeID) =>
  html.replaceAll(
    '<audio>',
    `<div class="${AUDIO_PLAY_BUTTON_CLASS_NAME}"><img src="${AUDIO_ICON_MAP.play[themeID]}" class="${AUDIO_PLAY_BUTTON_ICON_CLASS_NAME}"></div><audio>`,
  )
