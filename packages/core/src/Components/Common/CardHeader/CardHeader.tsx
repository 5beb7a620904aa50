import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { BackIcon, CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ProgressLineBar } from '../ProgressLineBar/ProgressLineBar'
import { ProgressLineBarType } from '../ProgressLineBar/ProgressLineBarType'

export enum BackButtonType {
  BackArrow,
  Cross,
}

type Props = {
  isBackButtonVisible?: boolean
  onBackPress?: () => void
  backButtonType?: BackButtonType
  /** From 0 to 1. Shows a progress bar when given. */
  centerProgress?: number
  centerView?: ReactNode
  rightView?: ReactNode
}

export function CardHeader(props: Props) {
  const { isBackButtonVisible = true, backButtonType = BackButtonType.BackArrow, centerProgress } = props
  const isCross = backButtonType === BackButtonType.Cross
  const styles = useStyles(createStyles)
  return (
    <View style={styles.header}>
      <View style={styles.side}>
        {isBackButtonVisible && (
          <TouchableIcon
            accessibilityLabel="card_header_back_button"
            spokenName={CoreI18n.t(isCross ? 'Common_Close' : 'Spoken_Back')}
            icon={isCross ? CloseIcon : BackIcon}
            colorToken="system.onSurfaceSecondary"
            hitSlop={20}
            onPress={props.onBackPress}
          />
        )}
      </View>
      <View style={styles.center}>
        {centerProgress !== undefined && (
          <ProgressLineBar
            progress={centerProgress}
            type={ProgressLineBarType.dark}
            isRounded
            style={styles.progress}
          />
        )}
        {props.centerView}
      </View>
      <View style={styles.side}>{props.rightView}</View>
    </View>
  )
}

const HEIGHT = 60

const createStyles = ({ isTablet }: StyleContext) =>
  StyleSheet.create({
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: HEIGHT,
      paddingHorizontal: Spacing.Four,
    },
    side: { minWidth: 30, minHeight: 30, alignItems: 'center', justifyContent: 'center' },
    center: { flex: 1, marginHorizontal: Spacing.Four },
    progress: isTablet ? { width: 500, alignSelf: 'center' } : {},
  })
