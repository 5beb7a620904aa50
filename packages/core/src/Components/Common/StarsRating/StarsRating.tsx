import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { HalfStarIcon, StarFilledIcon, StarIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ColorToken } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { createElement } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { getStarKinds } from './getStarKinds'

type Props = {
  /** From 0 to 5, with fractions. */
  value?: number
  size: number
  /** Shows "Tap to rate" before the stars. */
  withLabel?: boolean
  hasGapBetweenStars?: boolean
  inactiveColorToken?: ColorToken
  activeColorToken?: ColorToken
  /** Gets the chosen number of stars. */
  onPress?: (star: number) => void
  style?: StyleProp<ViewStyle>
}

const ICONS = { full: StarFilledIcon, half: HalfStarIcon, empty: StarIcon }

export function StarsRating(props: Props) {
  const { value = 0, size, withLabel = false, hasGapBetweenStars = false, onPress } = props
  const { activeColorToken = 'colors.orange', inactiveColorToken = 'text.secondary' } = props
  const styles = useStyles(createStyles)
  return (
    <View
      style={[styles.row, hasGapBetweenStars && styles.gap, props.style]}
      role={onPress ? 'group' : 'img'}
      aria-label={`${value} / 5`}
    >
      {withLabel && (
        <Text numberOfLines={2} style={styles.label}>
          {CoreI18n.t('Tap_to_rate')}
        </Text>
      )}
      {getStarKinds(value).map((kind, index) => {
        const star = index + 1
        const icon = createElement(ICONS[kind], {
          size,
          colorToken: kind === 'empty' ? inactiveColorToken : activeColorToken,
        })
        if (!onPress) return <View key={star}>{icon}</View>
        return (
          <TouchableOpacity
            key={star}
            accessibilityLabel="star"
            spokenName={`${star} / 5`}
            onPress={() => onPress(star)}
          >
            {icon}
          </TouchableOpacity>
        )
      })}
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center' },
    gap: { gap: Spacing.Two },
    label: { ...fonts.paragraph.medium, color: colors.text.secondary, flexShrink: 1 },
  })
