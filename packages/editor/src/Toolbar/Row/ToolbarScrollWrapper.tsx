import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { IS_WEB } from '@core/Platform/Flags'
import { MotionView } from '@core/Platform/MotionView'
import type { MotionStyle } from '@core/Platform/MotionView/types'
import type { ReactNode } from 'react'
import { ScrollView } from 'react-native'
import { createStyles } from '../createStyles'
import { EditButton } from './EditButton'
import { PhoneToolsRow } from './PhoneToolsRow'

type Props = {
  /** For bars that slide. */
  style?: MotionStyle
  onEditPress?: () => void
  /** Stays at the right end while the row scrolls. */
  end?: ReactNode
  children: ReactNode
}

type WheelTurn = { currentTarget: { scrollLeft: number }; deltaY: number }

/** Most mice have no wheel that scrolls sideways. */
const SIDEWAYS: object = {
  onWheel: ({ currentTarget, deltaY }: WheelTurn) => {
    currentTarget.scrollLeft += deltaY
  },
}

/** One row of the toolbar. It scrolls when its buttons need more than the width. */
export function ToolbarScrollWrapper({ style, onEditPress, end, children }: Props) {
  const styles = useStyles(createStyles)
  return (
    <MotionView style={[styles.row, style]}>
      {onEditPress && !IS_WEB ? (
        <PhoneToolsRow onEditPress={onEditPress}>{children}</PhoneToolsRow>
      ) : (
        <ScrollView
          horizontal
          directionalLockEnabled
          showsHorizontalScrollIndicator={IS_WEB}
          {...(IS_WEB && SIDEWAYS)}
          keyboardShouldPersistTaps="always"
          style={styles.scrollView}
          contentContainerStyle={styles.strip}
        >
          {children}
          {onEditPress && <EditButton onPress={onEditPress} />}
        </ScrollView>
      )}
      {end}
    </MotionView>
  )
}
