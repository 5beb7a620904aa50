import { useGetScreenDimensionType } from '@core/DesignSystem/Hooks/useGetScreenDimensionType'
import type { FontSettings } from '@core/Models/FontSettings'

/** A deck's font settings for the current kind of screen. */
export function useFontSettingsData(fontSettings?: FontSettings | null) {
  const screenDimensionType = useGetScreenDimensionType()
  return { fontSettingsData: fontSettings?.[screenDimensionType] ?? null }
}
