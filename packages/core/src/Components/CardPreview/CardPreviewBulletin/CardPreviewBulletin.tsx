import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { Modal } from '@core/DesignSystem/Modal/Modal'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import type { ReactNode } from 'react'
import { CARD_ANIMATION_DURATION } from '../constants'
import { createStyles } from './createStyles'

type Props = {
  isVisible: boolean
  children: ReactNode
  /** The user presses beside the card. */
  onClose?: () => void
  /** The system's back button, and Escape in a browser. */
  onBackButtonPress?: () => void
  /** Names the preview for screen readers. */
  accessibilityLabel?: string
}

/** The full-screen stage of every card preview. */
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
