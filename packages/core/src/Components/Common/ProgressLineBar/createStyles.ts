import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { StyleSheet } from 'react-native'
import { getProgressLineBarLook, type ProgressLineBarType } from './ProgressLineBarType'

const MIN_WIDTH_NOT_ROUNDED = 4

export const createStyles =
  (type: ProgressLineBarType, isRounded: boolean, height: number, hasMinWidth: boolean) =>
  ({ colors }: StyleContext) => {
    const look = getProgressLineBarLook(type, colors)
    const borderRadius = isRounded ? Radius.Full : Radius.None
    return StyleSheet.create({
      container: { flexDirection: 'row' },
      track: { flex: 1, height, borderRadius, backgroundColor: look.track, opacity: look.trackOpacity },
      fill: {
        position: 'absolute',
        left: 0,
        top: 0,
        bottom: 0,
        borderRadius,
        backgroundColor: look.fill,
        ...(hasMinWidth && { minWidth: isRounded ? height : MIN_WIDTH_NOT_ROUNDED }),
      },
    })
  }
