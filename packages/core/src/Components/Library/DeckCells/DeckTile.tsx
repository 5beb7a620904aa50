import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import type { GradientColors } from '@core/Models/LibraryDeck'
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'

type Props = { iconUrl: string | null; gradientColors: GradientColors | null; size: number }

/** The picture of a deck or a category on its colours. */
export function DeckTile({ iconUrl, gradientColors, size }: Props) {
  const { system } = useTheme().colors
  const { from, to } = gradientColors ?? { from: system.primary, to: system.primary }
  const iconSize = Math.round(size * 0.6)
  return (
    <LinearGradient
      colors={[to, from]}
      start={{ x: 0, y: 1 }}
      end={{ x: 1, y: 0 }}
      style={[styles.tile, { width: size, height: size, borderRadius: size / 4 }]}
    >
      {!!iconUrl && (
        <Image source={iconUrl} style={{ width: iconSize, height: iconSize }} accessibilityLabel="" />
      )}
    </LinearGradient>
  )
}

const styles = StyleSheet.create({ tile: { alignItems: 'center', justifyContent: 'center' } })
