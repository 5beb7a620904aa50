import type { IconValue } from '@core/DesignSystem/Icons/IconValue'
import type { ColorToken } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'

export type ToastType = 'default' | 'softUpdate' | 'whatsNew' | 'textSecondary'
export type ToastCloseReason = 'timeout' | 'cta' | 'cross' | 'duplicate' | 'manual'

export type ToastData = {
  /** A new toast replaces the older one with the same id. If the older one has the time-out null, it stays instead. */
  id?: string
  title: string
  subtitle?: string
  /** By default a check mark; null shows no icon. */
  icon?: IconValue | null
  type?: ToastType
  size?: 'small' | 'large'
  closeButtonPosition?: 'center' | 'top'
  ctaTitle?: string
  ctaColorToken?: ColorToken
  onCTAPress?: () => void
  /** Milliseconds; null or 0 keeps the toast until it is closed. */
  timeout?: number | null
  onClose?: (reason: ToastCloseReason) => void
}

/** The functions exist while a `ToastHost` is mounted; call them with `?.`. */
export const Toast: {
  show?: (data: ToastData) => void
  hide?: (id: string) => void
  /** Keeps toasts above a bar at the lower edge. The returned function ends that. */
  keepOff?: (barHeight: number) => () => void
} = {}
