import { generateCardPresetStyles } from '@core/Components/CardPage/generateCardPresetStyles'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { NLetterIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { KEPT_COLOR } from '@core/DesignSystem/Tokens/outlines'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { CardPreset } from '@core/Store/CardPresets/CardPreset'
import { selectDraftCardPresetId } from '@core/Store/CardPresets/CardPresetsSelectors'
import { type CardPresetId, updateDraftCardPresetAction } from '@core/Store/CardPresets/CardPresetsSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { useCardFont } from '../Fonts/useCardFont'
import { useCardPreset } from '../hooks/useCardPreset'

/** A card style as a tile that looks like a small card. */
export function MiniPreset({ presetId }: { presetId: CardPresetId }) {
  const dispatch = useAppDispatch()
  const preset = useCardPreset(presetId)
  const isSelected = useAppSelector(selectDraftCardPresetId) === presetId
  const fontFamily = useCardFont(preset?.fontFamily ?? 'default')
  const styles = useStylesArgs(createStyles, [preset, isSelected, fontFamily])
  if (!preset) return null
  return (
    <TouchableOpacity
      accessibilityLabel="mini_card_preset"
      role="radio"
      aria-label={preset.name}
      aria-checked={isSelected}
      style={styles.tile}
      onPress={() => dispatch(updateDraftCardPresetAction({ presetId }))}
    >
      {!!preset.backgroundImageUrl && (
        <Image source={preset.backgroundImageUrl} style={StyleSheet.absoluteFill} accessibilityLabel="" />
      )}
      <View style={styles.card}>
        {!!preset.cardBackgroundImageUrl && (
          <Image
            source={preset.cardBackgroundImageUrl}
            style={StyleSheet.absoluteFill}
            accessibilityLabel=""
          />
        )}
        <Text allowFontScaling={false} style={styles.text}>
          Aa
        </Text>
        {preset.separatorImageUrl ? (
          <Image
            source={preset.separatorImageUrl}
            contentFit="fill"
            style={styles.separatorImage}
            accessibilityLabel=""
          />
        ) : (
          <View style={styles.separator} />
        )}
        <Text allowFontScaling={false} style={styles.text}>
          Bb
        </Text>
      </View>
      <View style={styles.frame} />
      {preset.userId === null && (
        <View style={styles.badge}>
          <NLetterIcon size={8} colorToken="system.onPrimary" />
        </View>
      )}
    </TouchableOpacity>
  )
}

const createStyles =
  (preset: CardPreset | undefined, isSelected: boolean, fontFamily: string | undefined) =>
  ({ colors }: StyleContext) =>
    StyleSheet.create({
      tile: {
        ...KEPT_COLOR,
        width: 64,
        height: 80,
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
        borderRadius: Radius.M,
        backgroundColor: preset?.backgroundColor || colors.system.background,
      },
      frame: {
        ...StyleSheet.absoluteFill,
        pointerEvents: 'none',
        borderRadius: Radius.M,
        borderWidth: isSelected ? 2 : 1,
        borderColor: isSelected ? colors.system.primary : colors.elements.outline,
      },
      card: {
        width: 40,
        height: 64,
        justifyContent: 'space-between',
        overflow: 'hidden',
        paddingHorizontal: Spacing.Half,
        ...generateCardPresetStyles({
          cardPreset: preset,
          isMiniPreset: true,
          defaultBackgroundColor: colors.system.surface,
        }),
      },
      text: {
        fontFamily,
        fontSize: 17,
        lineHeight: 24,
        textAlign: preset?.fontAlignment ?? 'center',
        color: preset?.fontColor || colors.text.primary,
      },
      separator: {
        height: Math.min(preset?.separatorThickness || 1, 2),
        backgroundColor: preset?.separatorColor || colors.elements.outline,
      },
      separatorImage: { width: '100%', height: 3 },
      badge: {
        position: 'absolute',
        right: Spacing.One,
        bottom: Spacing.One,
        width: 18,
        height: 18,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: Radius.M,
        backgroundColor: colors.system.primary,
      },
    })
