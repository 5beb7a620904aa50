import type { IconValue } from '@core/DesignSystem/Icons/IconValue'
import type { ColorToken } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'

export type ToastType = 'default' | 'softUpdate' | 'whatsNew' | 'textSecondary'
export type ToastCloseReason = 'timeout' | 'cta' | 'cross' | 'duplicate' | 'manual'

export type ToastData = {
  /** A new toast takes the place of the one with its id, unless that one has no time-out. */
  id?: string
  title: string
  subtitle?: string
  /** A check mark when absent; null draws no icon. */
  icon?: IconValue | null
  type?: ToastType
  size?: 'small' | 'large'
  closeButtonPosition?: 'center' | 'top'
  ctaTitle?: string
  ctaColorToken?: ColorToken
  onCTAPress?: () => void
  /** Milliseconds; null or 0 keeps the toast until it is dealt with. */
  timeout?: number | null
  onClose?: (reason: ToastCloseReason) => void
}

/** The operations exist while a `ToastHost` is mounted; call them with `?.`. */
export const Toast: {
  show?: (data: ToastData) => void
  hide?: (id: string) => void
  /** Keeps toasts above a bar at the lower edge. Returns how to give the room back. */
  keepOff?: (barHeight: number) => () => void
} = {}
