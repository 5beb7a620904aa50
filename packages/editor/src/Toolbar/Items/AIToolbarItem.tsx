import { AIRim } from '@core/DesignSystem/AIRim/AIRim'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { AIColoredIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { useAITemplatesExperiment } from '@core/Services/Experiments/useAITemplatesExperiment'
import { StyleSheet } from 'react-native'
import { TOOLBAR_ICON_SIZE, TOOLBAR_THIN_BUTTON_HEIGHT } from '../constants'

/** Shows the name of the templates tool until the user has opened it once. */
export function AIToolbarItem({ onPress }: { onPress: () => void }) {
  const styles = useStyles(createStyles)
  const { isAITemplatesBuilderExperimentEnabled: isBuilder } = useAITemplatesExperiment()
  return (
    <TouchableOpacity
      isPressInScaleEnabled
      accessibilityLabel="ai_templates_button"
      onPress={onPress}
      style={styles.button}
    >
      <AIRim />
      <AIColoredIcon />
      <Text numberOfLines={1} maxFontSizeMultiplier={1.4} style={styles.title}>
        {CoreI18n.t(isBuilder ? 'RTE_tools_aiTemplates_builder' : 'RTE_tools_aiTemplates_assist')}
      </Text>
    </TouchableOpacity>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: Spacing.Two,
      height: IS_WEB ? TOOLBAR_THIN_BUTTON_HEIGHT : TOOLBAR_ICON_SIZE,
      paddingHorizontal: Spacing.Two,
      borderRadius: Radius.S,
    },
    title: { ...fonts.paragraph.medium, color: colors.text.primary },
  })
