import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { DoneIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { PlusIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { AlgorithmPreset } from '@core/Models/DeckEnums'
import { StyleSheet, View } from 'react-native'
import { useAlgorithmPresetIcon } from './algorithmPresets'

type Props = {
  preset: AlgorithmPreset
  title: string
  subtitle: string
  /** True for the variants of spaced repetition. */
  isVariant?: boolean
  isSelected: boolean
  onPress: () => void
}

/** One way to study a deck, with its strengths. */
export function AlgorithmCell({ preset, title, subtitle, isVariant = false, isSelected, onPress }: Props) {
  const styles = useStylesArgs(createStyles, [isSelected])
  const Icon = useAlgorithmPresetIcon(preset)
  return (
    <TouchableOpacity
      accessibilityLabel="algorithm_preset_bulletin_algorithm_cell"
      role="radio"
      aria-checked={isSelected}
      isDisabled={isSelected}
      style={styles.cell}
      onPress={onPress}
    >
      <View style={styles.header}>
        <Icon />
        <Text style={styles.title}>{title}</Text>
        <View style={styles.box}>{isSelected && <DoneIcon size={20} colorToken="system.surface" />}</View>
      </View>
      {isVariant && (
        <View style={styles.tag}>
          <PlusIcon size={16} colorToken="text.secondary" />
          <Text style={styles.tagText}>
            {CoreI18n.t('DeckInfo_Settings_AlgorithmSection_Preset_SpacedRepetition_label')}
          </Text>
        </View>
      )}
      <Text style={styles.subtitle}>{subtitle}</Text>
    </TouchableOpacity>
  )
}

const createStyles =
  (isSelected: boolean) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      cell: {
        gap: Spacing.Three,
        padding: Spacing.Four,
        borderWidth: 2,
        borderRadius: Radius.L,
        borderColor: isSelected ? colors.system.transparent : colors.elements.outline,
        backgroundColor: isSelected ? colors.surface.surface2 : colors.system.transparent,
      },
      header: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Three },
      // Browsers would rather squeeze the icon than break a long word.
      title: { ...fonts.heading.h3, flex: 1, minWidth: 0, color: colors.text.primary },
      box: {
        width: 27,
        height: 27,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: Radius.S,
        borderWidth: isSelected ? 0 : 2,
        borderColor: colors.elements.outline,
        backgroundColor: isSelected ? colors.system.primary : colors.system.transparent,
      },
      tag: {
        flexDirection: 'row',
        alignItems: 'center',
        alignSelf: 'flex-start',
        gap: Spacing.One,
        paddingHorizontal: Spacing.Two,
        paddingVertical: Spacing.One,
        borderRadius: Radius.XS,
        backgroundColor: colors.system.backgroundPrimaryLight,
      },
      tagText: { ...fonts.caption.medium, color: colors.text.secondary },
      subtitle: { ...fonts.paragraph.small, color: colors.text.secondary },
    })
