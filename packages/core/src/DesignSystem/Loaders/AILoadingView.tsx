import { CoreI18n } from '@core/Localisation/CoreI18n'
import { StyleSheet, View, type ViewProps } from 'react-native'
import type { StyleContext } from '../Themes/StyleContext'
import { useStyles } from '../Themes/useStyles'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'
import { AILoader } from './AILoader/AILoader'

type Props = {
  withoutAnimationBackground?: boolean
  containerPointerEvents?: ViewProps['pointerEvents']
}

/** Covers a screen and blocks its touches while AI features work. */
export function AILoadingView({ withoutAnimationBackground = false, containerPointerEvents }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View
      role="progressbar"
      aria-label={CoreI18n.t('Spoken_Loading')}
      style={styles.container}
      pointerEvents={containerPointerEvents}
    >
      <View style={StyleSheet.absoluteFill} />
      <View style={[styles.card, !withoutAnimationBackground && styles.cardBackground]}>
        <AILoader />
      </View>
    </View>
  )
}

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    container: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
    card: { width: Spacing.Sixteen, height: Spacing.Sixteen, borderRadius: Radius.L },
    cardBackground: { backgroundColor: colors.system.surface },
  })
