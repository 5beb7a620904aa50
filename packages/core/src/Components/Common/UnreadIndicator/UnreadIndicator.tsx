import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { MotionView } from '@core/Platform/MotionView'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { useEffect, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { createStyles } from './createStyles'

type UnreadPresenter = {
  /** Calls the listener whenever the flag changes; returns what ends the subscription. */
  subscribe: (listener: (isUnread: boolean) => void) => () => void
}

type Props = { presenter: UnreadPresenter; style?: StyleProp<ViewStyle> }

/** A dot with a pulsing halo while its presenter reports something unread. */
export function UnreadIndicator({ presenter, style }: Props) {
  const styles = useStyles(createStyles)
  const isMotionReduced = useReducedMotion()
  const [isVisible, setIsVisible] = useState(false)

  useEffect(() => presenter.subscribe(setIsVisible), [presenter])

  if (!isVisible) return null
  return (
    <View style={style}>
      <MotionView style={[styles.dot, styles.halo, !isMotionReduced && styles.pulse]} />
      <View style={styles.dot} />
    </View>
  )
}
