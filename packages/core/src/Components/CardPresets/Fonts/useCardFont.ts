import { loadSharedStyles } from '@core/Components/CardPage/Styles/loadSharedStyles'
import { useFonts } from '@core/DesignSystem/Themes/useFonts'
import type { FontFamily } from '@core/Models/FontSettings'
import { CardFonts } from '@core/Platform/CardFonts'
import { useEffect } from 'react'

/** Letters of the files that samples need. */
const SAMPLE = 'Aa'

async function loadRules(font: FontFamily) {
  const styles = await loadSharedStyles(SAMPLE, font)
  return styles.map(({ css }) => css).join('')
}

/** The family for a text of the app that shows a font of cards. */
export function useCardFont(font: FontFamily): string | undefined {
  const { fontFamily } = useFonts().paragraph.medium
  const isDefault = font === 'default'
  useEffect(() => {
    if (!isDefault) CardFonts.install(font, () => loadRules(font))
  }, [font, isDefault])
  return isDefault ? fontFamily : CardFonts.getFamily(font)
}
