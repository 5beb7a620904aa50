import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { useOnboardingV4Styles } from './Layout/useOnboardingV4Styles'

/** A speech bubble for the mascot below it. */
export function SpeechBubble({ children }: { children: ReactNode }) {
  const styles = useOnboardingV4Styles(createStyles)
  return (
    <View style={styles.container}>
      <View style={styles.bubble}>{children}</View>
      <Svg width={24} height={8} viewBox="0 0 24 8">
        <Path d="M0 0h24l-9.6 7a4 4 0 0 1-4.8 0z" fill={styles.bubble.backgroundColor} />
      </Svg>
    </View>
  )
}

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    container: { alignItems: 'center' },
    bubble: {
      maxWidth: '100%',
      padding: Spacing.Four,
      borderRadius: Radius.LVariant,
      backgroundColor: colors.constants.white,
    },
  })
