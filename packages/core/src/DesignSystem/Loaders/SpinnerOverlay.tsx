import { Seconds } from '@core/Config/Seconds'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_IOS } from '@core/Platform/Flags'
import { KeyboardLock } from '@core/Platform/KeyboardLock'
import { MotionView } from '@core/Platform/MotionView'
import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Button } from '../Buttons/Button/Button'
import { Portal } from '../Portal/Portal'
import type { StyleContext } from '../Themes/StyleContext'
import { useStyles } from '../Themes/useStyles'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'
import { ZIndex } from '../Tokens/ZIndex'
import { createLateAppearance } from './createLateAppearance'

/** The spinner appears only after a delay. Touches are blocked from the start. */
const APPEARANCE = createLateAppearance(400)

/** Most answers come within a second. Without one for so long, the connection is probably lost. */
const LONG_WAIT = Seconds.calculate(10)

function useIsLong(isVisible: boolean) {
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    if (!isVisible) return
    const timer = setTimeout(() => setIsLong(true), LONG_WAIT)
    return () => {
      clearTimeout(timer)
      setIsLong(false)
    }
  }, [isVisible])
  return isLong
}

type Props = {
  isVisible: boolean
  /** Offered after a long wait, by a button and the Escape key. */
  onCancel?: () => void
}

/** Blocks all touches and keys of the window while it is visible. */
export function SpinnerOverlay({ isVisible, onCancel }: Props) {
  const styles = useStyles(createStyles)
  const cancel = useIsLong(isVisible) ? onCancel : undefined
  useEffect(() => (isVisible ? KeyboardLock.hold(cancel) : undefined), [isVisible, cancel])
  return (
    <Portal id="spinner_portal">
      <View
        pointerEvents={isVisible ? (cancel ? 'auto' : 'box-only') : 'none'}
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
        {cancel && (
          <Button
            accessibilityLabel="cancel_waiting"
            title={CoreI18n.t('Common_Cancel')}
            size="small"
            style={styles.cancel}
            onPress={cancel}
          />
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
    // Below the card, which stays in its place.
    cancel: { position: 'absolute', top: '50%', alignSelf: 'center', marginTop: Spacing.Twenty },
  })
