import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { StyleSheet } from 'react-native'

export const createStyles =
  (isSelected: boolean, isDisabled: boolean) =>
  ({ colors: { system } }: StyleContext) =>
    StyleSheet.create({
      toggle: {
        width: 24,
        height: 24,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 2,
        borderRadius: Radius.Full,
        borderColor: isSelected ? system.primary : system.onSurfaceDisabled,
        backgroundColor: isSelected ? system.primary : system.transparent,
        opacity: isDisabled ? 0.4 : 1,
      },
    })
