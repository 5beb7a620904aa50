import { loadSharedStyles } from '@core/Components/CardPage/Styles/loadSharedStyles'
import { useFonts } from '@core/DesignSystem/Themes/useFonts'
import type { FontFamily } from '@core/Models/FontSettings'
import { CardFonts } from '@core/Platform/CardFonts'
import { useEffect } from 'react'

/** The letters that decide which font files the samples load. */
const SAMPLE = 'Aa'

async function loadRules(font: FontFamily) {
  const styles = await loadSharedStyles(SAMPLE, font)
  return styles.map(({ css }) => css).join('')
}

/** The font family for texts of the app that show a card font. */
export function useCardFont(font: FontFamily): string | undefined {
  const { fontFamily } = useFonts().paragraph.medium
  const isDefault = font === 'default'
  useEffect(() => {
    if (!isDefault) CardFonts.install(font, () => loadRules(font))
  }, [font, isDefault])
  return isDefault ? fontFamily : CardFonts.getFamily(font)
}
