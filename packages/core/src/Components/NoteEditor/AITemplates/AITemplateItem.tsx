import { AIRim } from '@core/DesignSystem/AIRim/AIRim'
import { DISABLED_OPACITY } from '@core/DesignSystem/Buttons/constants'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { AILoader } from '@core/DesignSystem/Loaders/AILoader/AILoader'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { CHIP_HEIGHT } from './constants'

type Props = {
  title: string
  onPress: () => void
  isSelected?: boolean
  /** True while the template is being applied to the note. */
  isLoading?: boolean
  isDisabled?: boolean
}

/** A template as a chip, with a rim in the colours of AI features. */
export function AITemplateItem(props: Props) {
  const { title, onPress, isSelected = false, isLoading = false, isDisabled = false } = props
  const styles = useStylesArgs(createStyles, [isLoading])
  return (
    <TouchableOpacity
      accessibilityLabel="template_item"
      aria-label={title}
      aria-selected={isSelected}
      aria-busy={isLoading}
      isDisabled={isDisabled || isSelected || isLoading}
      onPress={onPress}
      style={[styles.chip, isDisabled && styles.disabled]}
    >
      <AIRim plateOpacity={isSelected ? 0.8 : 1} />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {isLoading && <AILoader size="S" withOutline={false} style={styles.loader} />}
    </TouchableOpacity>
  )
}

const LONGEST_TITLE = 260

const createStyles =
  (isLoading: boolean) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      chip: {
        height: CHIP_HEIGHT,
        justifyContent: 'center',
        alignItems: 'center',
        paddingHorizontal: Spacing.Three,
        borderRadius: Radius.S,
      },
      disabled: { opacity: DISABLED_OPACITY },
      title: {
        ...fonts.paragraph.medium,
        maxWidth: LONGEST_TITLE,
        color: colors.text.primary,
        opacity: isLoading ? 0 : 1,
      },
      loader: { position: 'absolute' },
    })
