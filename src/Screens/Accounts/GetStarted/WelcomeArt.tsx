import { BrainMascot } from '@core/Components/OnboardingV4/Art/BrainMascot'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet, View } from 'react-native'

const SIZE = IS_WEB ? 128 : 200
/** In lower windows the buttons need the space. */
const LEAST_WINDOW_HEIGHT = 700

/** The mascot of the onboarding, with the same sky in every theme. */
export function WelcomeArt() {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.sky}>
      <BrainMascot pose="waving" width={SIZE * 0.8} />
    </View>
  )
}

const createStyles = ({ height }: StyleContext) =>
  StyleSheet.create({
    sky: {
      display: height < LEAST_WINDOW_HEIGHT ? 'none' : 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      alignSelf: 'center',
      marginBottom: IS_WEB ? 0 : Spacing.Four,
      width: SIZE,
      height: SIZE,
      borderRadius: Radius.Full,
      backgroundColor: ColorPrimitive.Blue220,
    },
  })
