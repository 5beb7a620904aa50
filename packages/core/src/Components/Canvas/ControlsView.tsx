import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { ColorControl } from './ColorControl'
import { OpacitySlider } from './OpacitySlider'

export const THICKNESS_LEVEL_THICKNESS_MAP = { one: 1, two: 2, three: 4, four: 8, five: 16 }
export type ThicknessLevel = keyof typeof THICKNESS_LEVEL_THICKNESS_MAP

const LEVELS: readonly { level: ThicknessLevel; lineWidth: number }[] = [
  { level: 'one', lineWidth: 1 },
  { level: 'two', lineWidth: 1.75 },
  { level: 'three', lineWidth: 2.75 },
  { level: 'four', lineWidth: 4 },
  { level: 'five', lineWidth: 5.5 },
]
const ICON_SIZE = 24

type Props = {
  color: string
  opacity: number
  thicknessLevel: ThicknessLevel
  onColorChange: (color: string) => void
  onOpacityChange: (opacity: number) => void
  onThicknessChange: (level: ThicknessLevel) => void
}

/** Chooses the thickness, opacity and colour of the next strokes. */
export function ControlsView(props: Props) {
  const { color, opacity, thicknessLevel, onColorChange, onOpacityChange, onThicknessChange } = props
  const styles = useStyles(createStyles)
  const { colors } = useTheme()
  return (
    <View style={styles.row}>
      <View>
        <Text style={styles.title}>{CoreI18n.t('Canvas_Control_Thickness')}</Text>
        <View role="radiogroup" aria-label={CoreI18n.t('Canvas_Control_Thickness')} style={styles.levels}>
          {LEVELS.map(({ level, lineWidth }) => {
            const isSelected = level === thicknessLevel
            return (
              <TouchableOpacity
                key={level}
                role="radio"
                aria-checked={isSelected}
                aria-label={String(THICKNESS_LEVEL_THICKNESS_MAP[level])}
                accessibilityLabel="controls_view_thickness"
                style={[styles.level, isSelected && styles.selectedLevel]}
                onPress={() => onThicknessChange(level)}
              >
                <Svg width={ICON_SIZE} height={ICON_SIZE} viewBox="0 0 24 24">
                  <Path
                    d="M5 15C8 5 11 7 12 12s4 7 7-3"
                    fill="none"
                    stroke={isSelected ? colors.constants.white : colors.system.onSurface}
                    strokeWidth={lineWidth}
                    strokeLinecap="round"
                  />
                </Svg>
              </TouchableOpacity>
            )
          })}
        </View>
      </View>
      <View style={styles.paint}>
        <View style={styles.opacity}>
          <Text style={styles.title}>{CoreI18n.t('Canvas_Control_Opacity')}</Text>
          <View style={styles.slider}>
            <OpacitySlider color={color} value={opacity} onValueChange={onOpacityChange} />
          </View>
        </View>
        <View style={styles.color}>
          <ColorControl color={color} opacity={opacity} onColorChange={onColorChange} />
        </View>
      </View>
    </View>
  )
}

const LEVEL_SIZE = 32

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      gap: Spacing.Four,
      padding: Spacing.Four,
      backgroundColor: colors.surface.surface2,
    },
    title: { ...fonts.caption.medium, color: colors.text.secondary, marginBottom: Spacing.One },
    levels: { flexDirection: 'row' },
    level: {
      width: LEVEL_SIZE,
      height: LEVEL_SIZE,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: Radius.S,
    },
    selectedLevel: { backgroundColor: colors.system.primary },
    // Gets a row of its own on the smallest phones, where the slider would be too short.
    paint: { flex: 1, minWidth: 112, flexDirection: 'row', gap: Spacing.Four },
    opacity: { flex: 1 },
    slider: { height: LEVEL_SIZE, justifyContent: 'center' },
    color: { height: LEVEL_SIZE, justifyContent: 'center', alignSelf: 'flex-end' },
  })
