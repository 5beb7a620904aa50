import { ExplanationTooltip } from '@core/Components/Common/ExplanationTooltip/ExplanationTooltip'
import { ExplanationTooltipText } from '@core/Components/Common/ExplanationTooltip/ExplanationTooltipText'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { useToggle } from '@core/DesignSystem/Hooks/useToggle'
import { HelpIcon } from '@core/DesignSystem/Icons/Glyphs'
import {
  HIDE_ALL_GUESS_ONE_IMAGE,
  HIDE_ONE_GUESS_ONE_IMAGE,
} from '@core/DesignSystem/KeyboardShortcuts/shortcutsData'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { Image, StyleSheet, View } from 'react-native'

const LABEL = 'hide_all_switch_cell_info_button'

/** Compares cards that hide all labels with cards that hide only the asked one. */
export function HideAllInfoIconWithTooltip() {
  const styles = useStyles(createStyles)
  const [isVisible, toggle] = useToggle()
  const modes = [
    { title: CoreI18n.t('ImageOcclusionBuilder_HideOneGuessOne'), image: HIDE_ONE_GUESS_ONE_IMAGE },
    { title: CoreI18n.t('ImageOcclusionBuilder_HideAllGuessOne'), image: HIDE_ALL_GUESS_ONE_IMAGE },
  ]
  return (
    <ExplanationTooltip
      type="info"
      placement="top"
      isVisible={isVisible}
      onClose={toggle}
      webStyle={styles.bubble}
      content={
        <>
          <ExplanationTooltipText>
            {CoreI18n.t('ImageOcclusionBuilder_HideAll_tooltipDescription')}
          </ExplanationTooltipText>
          <View style={styles.modes}>
            {modes.map(({ title, image }) => (
              <View key={title} style={styles.mode}>
                <Text style={styles.title}>{title}</Text>
                <Image source={image} style={styles.image} resizeMode="contain" />
              </View>
            ))}
          </View>
        </>
      }
    >
      <TouchableOpacity
        accessibilityLabel={LABEL}
        spokenName={CoreI18n.t('ImageOcclusionBuilder_HideAll_tooltipDescription')}
        hitSlop={Spacing.Two}
        style={styles.icon}
        onPress={toggle}
      >
        <HelpIcon size={16} colorToken="system.primary" />
      </TouchableOpacity>
    </ExplanationTooltip>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    icon: { marginLeft: Spacing.One },
    bubble: { maxWidth: 482 },
    modes: { flexDirection: 'row', justifyContent: 'center', gap: Spacing.Three, marginTop: Spacing.Three },
    mode: { alignItems: 'center', gap: Spacing.Two },
    title: { ...fonts.caption.medium, color: colors.text.primary, textAlign: 'center' },
    image: {
      width: IS_WEB ? 213 : 164,
      height: IS_WEB ? 213 : 164,
      borderRadius: Radius.M,
      borderWidth: 1,
      borderColor: colors.elements.outline,
    },
  })
