import { THEME_COLORS } from '@core/DesignSystem/Themes/ThemeContext'
import type { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { mapThemes } from './mapThemes'
import { toDataUri } from './toDataUri'

const SPEAKER =
  'M11 6.2 7.2 9.2H4.6a.9.9 0 0 0-.9.9v4.8c0 .5.4.9.9.9h2.6l3.8 3c.5.4 1.2 0 1.2-.6V6.8c0-.6-.7-1-1.2-.6Z'
const WAVES = 'M15.4 9.6a4 4 0 0 1 0 5.8M18 7a7.7 7.7 0 0 1 0 11'

const createPlayIcon = (color: string) =>
  toDataUri(
    `<svg xmlns="http://www.w3.org/2000/svg" width="25" height="25" fill="none"><path d="${SPEAKER}" fill="${color}"/><path d="${WAVES}" stroke="${color}" stroke-width="1.9" stroke-linecap="round"/></svg>`,
  )

const createPauseIcon = (color: string) =>
  toDataUri(
    `<svg xmlns="http://www.w3.org/2000/svg" width="25" height="25" fill="${color}"><rect x="7" y="6" width="4" height="13" rx="1.4"/><rect x="14" y="6" width="4" height="13" rx="1.4"/></svg>`,
  )

/** The icons of sound buttons. While a sound plays, its button has the primary colour, which the pause icon fits. */
export const AUDIO_ICON_MAP: Readonly<Record<'play' | 'pause', Record<ThemeID, string>>> = {
  play: mapThemes(id => createPlayIcon(THEME_COLORS[id].system.onSurface)),
  pause: mapThemes(id => createPauseIcon(THEME_COLORS[id].system.onPrimary)),
}
