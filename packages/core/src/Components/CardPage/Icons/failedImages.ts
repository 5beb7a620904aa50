import { THEME_COLORS } from '@core/DesignSystem/Themes/ThemeContext'
import { mapThemes } from './mapThemes'
import { toDataUri } from './toDataUri'

const createFailedImage = (background: string, line: string) =>
  toDataUri(
    `<svg xmlns="http://www.w3.org/2000/svg" width="65" height="64" fill="none"><rect x=".5" width="64" height="64" rx="12" fill="${background}"/><g stroke="${line}" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"><path d="M25 18h19a4 4 0 0 1 4 4v19M44.5 46h-24a4 4 0 0 1-4-4V22"/><path d="m17 40 8-8 7 7 4-4 5 5M16 17l33 31"/></g><circle cx="39" cy="27" r="2.5" fill="${line}"/></svg>`,
  )

/** Shown offline for pictures that are not on the device. */
export const FAILED_IMAGE_MAP = mapThemes(id => {
  const { surface, system } = THEME_COLORS[id]
  return createFailedImage(surface.surface2, system.onSurfaceSecondary)
})
