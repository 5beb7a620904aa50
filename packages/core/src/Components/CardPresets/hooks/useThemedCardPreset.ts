import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import type { CardPreset } from '@core/Store/CardPresets/CardPreset'
import { useMemo } from 'react'

/** The style, with its dark colours in the dark theme. The same object until the style or the theme changes. */
export function useThemedCardPreset<Preset extends Partial<CardPreset> | undefined>(preset: Preset) {
  const { id } = useTheme()
  return useMemo(
    () => (id === ThemeID.dark && preset?.dark ? { ...preset, ...preset.dark } : preset),
    [preset, id],
  )
}
