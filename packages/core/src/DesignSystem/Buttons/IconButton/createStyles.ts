import { StyleSheet } from 'react-native'
import type { StyleContext } from '../../Themes/StyleContext'
import { Radius } from '../../Tokens/Radius'
import { ZIndex } from '../../Tokens/ZIndex'
import {
  getAdditionalStyles,
  getBackgroundColor,
  getSize,
  type IconButtonSize,
  type IconButtonType,
} from './iconButtonLooks'

export const createStyles =
  (type: IconButtonType, size: IconButtonSize) =>
  ({ colors }: StyleContext) =>
    StyleSheet.create({
      button: {
        width: getSize(size),
        height: getSize(size),
        borderRadius: Radius.Full,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: getBackgroundColor(type, colors),
        ...getAdditionalStyles(type, colors),
      },
      loader: { position: 'absolute', zIndex: ZIndex.two },
    })
