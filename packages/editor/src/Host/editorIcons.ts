import { mapThemes } from '@core/Components/CardPage/Icons/mapThemes'
import { toDataUri } from '@core/Components/CardPage/Icons/toDataUri'
import { THEME_COLORS } from '@core/DesignSystem/Themes/ThemeContext'
import { createThemedItem } from '@core/DesignSystem/Themes/themedItem'

const createSpeaker = (color: string) =>
  toDataUri(
    `<svg xmlns="http://www.w3.org/2000/svg" width="16" height="16" fill="none"><path d="M7.4 3.2 4.6 5.4H2.4a.7.7 0 0 0-.7.7v3.8c0 .4.3.7.7.7h2.2l2.8 2.2c.4.3.9 0 .9-.5V3.7c0-.5-.5-.8-.9-.5Z" fill="${color}"/><path d="M10.6 5.9a2.9 2.9 0 0 1 0 4.2M12.5 4a5.6 5.6 0 0 1 0 8" stroke="${color}" stroke-width="1.4" stroke-linecap="round"/></svg>`,
  )

/** Marks text that a card reads aloud. */
export const AUDIO_ICON_BASE64 = createThemedItem(
  mapThemes(id => createSpeaker(THEME_COLORS[id].system.onPrimary)),
)
