import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { Modal } from '@core/DesignSystem/Modal/Modal'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import type { EdgeInsets } from 'react-native-safe-area-context'
import { checkIsNarrowWeb } from '../checkIsNarrowWeb'
import { CARD_ANIMATION_DURATION } from '../constants'

const createStyles =
  ({ top, bottom }: EdgeInsets) =>
  ({ width }: StyleContext) =>
    StyleSheet.create({
      stage: IS_WEB
        ? {
            width: checkIsNarrowWeb(width) ? 'auto' : '63%',
            marginVertical: Spacing.Five,
            marginHorizontal: checkIsNarrowWeb(width) ? Spacing.Four : 'auto',
          }
        : { marginTop: top + Spacing.Two, marginBottom: bottom + Spacing.Two },
    })

type Props = {
  isVisible: boolean
  children: ReactNode
  /** Called for a press beside the card. */
  onClose?: () => void
  /** Called for the system's back button, and for Escape in browsers. */
  onBackButtonPress?: () => void
  accessibilityLabel?: string
}

/** The full-screen frame of every card preview. */
export function CardPreviewBulletin({ onClose, children, ...props }: Props) {
  const styles = useStylesArgs(createStyles, [useSafeAreaInsets()])
  return (
    <Modal
      animation="fade"
      animationInTiming={CARD_ANIMATION_DURATION}
      animationOutTiming={CARD_ANIMATION_DURATION}
      backdropOpacity={1}
      tabIndex={-1}
      style={styles.stage}
      onBackdropPress={onClose}
      {...props}
    >
      {children}
    </Modal>
  )
}
