import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { getToastLook } from './getToastLook'
import type { ToastData } from './Toast'

const PADDING = { small: Spacing.Two, large: Spacing.Four }

export const createStyles =
  (
    type: NonNullable<ToastData['type']>,
    size: NonNullable<ToastData['size']>,
    closeButtonPosition: ToastData['closeButtonPosition'],
  ) =>
  ({ colors, fonts, shadows }: StyleContext) => {
    const look = getToastLook(type, colors)
    return StyleSheet.create({
      toast: {
        flexDirection: 'row',
        alignItems: 'center',
        paddingHorizontal: Spacing.Four,
        paddingVertical: PADDING[size],
        borderRadius: Radius.L,
        backgroundColor: look.background,
        ...(look.border && { borderWidth: 1, borderColor: look.border }),
        ...shadows.medium,
      },
      texts: { flex: 1, gap: Spacing.Half, marginRight: Spacing.Two },
      textsAfterIcon: { marginLeft: PADDING[size] },
      title: { ...fonts.paragraph.medium, color: look.title },
      subtitle: { ...fonts.caption.medium, color: look.subtitle },
      link: { alignSelf: 'flex-start', marginTop: Spacing.Half },
      cross: { alignSelf: closeButtonPosition === 'top' ? 'flex-start' : 'center' },
    })
  }
