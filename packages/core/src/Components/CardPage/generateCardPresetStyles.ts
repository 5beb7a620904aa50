import { Radius } from '@core/DesignSystem/Tokens/Radius'
import type { CardPresetColors } from '@core/Models/CardPreset'
import { IS_WEB } from '@core/Platform/Flags'
import type { ViewStyle } from 'react-native'

type CardFace = Partial<CardPresetColors> & { borderThickness?: number | null; cornerRadius?: number | null }

type Options = {
  cardPreset: CardFace | null | undefined
  /** Draws a small tile for choosing the preset. */
  isMiniPreset?: boolean
  defaultBackgroundColor: string
}

const MAX_BORDER = { card: 40, tile: 2 }
const DEFAULT_RADIUS = { card: IS_WEB ? Radius.XXL : Radius.L, tile: Radius.S }

/** The background of a card in its preset. The card page over it is transparent. */
export function generateCardPresetStyles({
  cardPreset,
  isMiniPreset = false,
  defaultBackgroundColor,
}: Options) {
  const { borderColor, borderThickness, cornerRadius, cardBackgroundColor, cardBackgroundImageUrl } =
    cardPreset ?? {}
  const size = isMiniPreset ? 'tile' : 'card'
  return {
    borderColor: borderColor || undefined,
    borderWidth: Math.min(borderThickness || 0, MAX_BORDER[size]),
    borderRadius: cornerRadius ? cornerRadius / (isMiniPreset ? 2 : 1) : DEFAULT_RADIUS[size],
    backgroundColor: cardBackgroundImageUrl ? 'transparent' : cardBackgroundColor || defaultBackgroundColor,
  } satisfies ViewStyle
}
