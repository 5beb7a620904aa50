import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_IOS } from '@core/Platform/Flags'
import { KeyboardLock } from '@core/Platform/KeyboardLock'
import { MotionView } from '@core/Platform/MotionView'
import { useEffect } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Portal } from '../Portal/Portal'
import type { StyleContext } from '../Themes/StyleContext'
import { useStyles } from '../Themes/useStyles'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'
import { ZIndex } from '../Tokens/ZIndex'
import { createLateAppearance } from './createLateAppearance'

/** The spinner appears only after a delay. Touches are blocked from the start. */
const APPEARANCE = createLateAppearance(400)

/** Blocks all touches and keys of the window while it is visible. */
export function SpinnerOverlay({ isVisible }: { isVisible: boolean }) {
  const styles = useStyles(createStyles)
  useEffect(() => (isVisible ? KeyboardLock.hold() : undefined), [isVisible])
  return (
    <Portal id="spinner_portal">
      <View
        pointerEvents={isVisible ? 'box-only' : 'none'}
        aria-hidden={!isVisible}
        style={[styles.layer, !isVisible && styles.hidden]}
      >
        {isVisible && (
          <MotionView
            role="progressbar"
            aria-label={CoreI18n.t('Spoken_Loading')}
            style={[styles.card, APPEARANCE]}
          >
            <ActivityIndicator aria-hidden size="large" color={styles.spinner.color} />
          </MotionView>
        )}
      </View>
    </Portal>
  )
}

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    layer: {
      ...StyleSheet.absoluteFill,
      zIndex: ZIndex.three,
      alignItems: 'center',
      justifyContent: 'center',
    },
    hidden: IS_IOS ? { display: 'none' } : { opacity: 0 },
    card: {
      width: Spacing.TwentyEight,
      height: Spacing.TwentyEight,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: Radius.XL,
      backgroundColor: colors.elements.backdrop,
    },
    spinner: { color: colors.constants.white },
  })
