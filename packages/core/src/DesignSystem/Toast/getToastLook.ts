import type { ColorToken, ThemeColors } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import type { ToastType } from './Toast'

type Look = { background: string; title: string; subtitle: string; border?: string }

export function getToastLook(type: ToastType, { elements, text }: ThemeColors): Look {
  switch (type) {
    case 'softUpdate':
      return {
        background: elements.updateBg,
        title: elements.updateTitle,
        subtitle: text.secondary,
        border: elements.updateOutline,
      }
    case 'whatsNew':
      return {
        background: elements.whatsNewBg,
        title: elements.whatsNewTitle,
        subtitle: elements.whatsNewDescription,
        border: elements.whatsNewOutline,
      }
    case 'textSecondary':
      return { background: elements.toastBg, title: text.secondary, subtitle: text.secondary }
    case 'default':
      return { background: elements.toastBg, title: text.onColor, subtitle: text.secondary }
  }
}

export const TOAST_TYPE_TO_COLOR_TOKEN_MAP: Record<ToastType, ColorToken> = {
  default: 'system.surface',
  softUpdate: 'system.primary',
  whatsNew: 'system.primary',
  textSecondary: 'system.onPrimary',
}
