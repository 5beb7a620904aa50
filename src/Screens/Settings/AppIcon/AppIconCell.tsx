import { I18n } from '@app/Localisation/I18n'
import { Cell } from '@core/Components/Common/Cell/Cell'
import { LockIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import { selectLongestStreakDuration } from '@core/Store/Activity/ActivitySelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native'

type Props = {
  title: string
  image: ImageSourcePropType
  /** The streak in days that unlocks the icon. */
  streak?: number
  isSelected: boolean
  onPress: () => void
}

export function AppIconCell({ title, image, streak = 0, isSelected, onPress }: Props) {
  const styles = useStyles(createStyles)
  const isLocked = useAppSelector(selectLongestStreakDuration) < streak
  return (
    <Cell
      size="small"
      title={title}
      subtitle={streak ? I18n.t('AppIcon_Condition_Streak', { streak }) : undefined}
      icon={<Image source={image} style={styles.picture} />}
      role="radio"
      aria-checked={isSelected}
      isSelectable
      isSelected={isSelected}
      rightView={isLocked && <LockIcon size={16} containerType="secondary" />}
      accessibilityLabel="app_icon_screen_cell"
      onPress={isLocked ? HapticFeedback.triggerError : onPress}
    />
  )
}

const SIZE = 48

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    // Rounded as on the home screen. The border separates the white icon from a white row.
    picture: {
      width: SIZE,
      height: SIZE,
      borderWidth: 1,
      borderRadius: SIZE * 0.225,
      borderColor: colors.elements.outline,
    },
  })
