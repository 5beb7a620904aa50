import { StyleSheet } from 'react-native'
import type { StyleContext } from '../Themes/StyleContext'
import { TABLET_CONTAINER_MAX_WIDTH } from '../Tokens/Layout'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'
import type { TabletWrapperProps } from './TabletWrapper'

export const TABLET_WRAPPER_BORDERED_MARGIN_VERTICAL = Spacing.Five
export const TABLET_WRAPPER_BORDERED_PADDING = Spacing.Four

export const createStyles =
  (paddingMode: NonNullable<TabletWrapperProps['borderedPaddingMode']>, isTransparent: boolean) =>
  ({ colors }: StyleContext) =>
    StyleSheet.create({
      container: { flex: 1 },
      column: { width: TABLET_CONTAINER_MAX_WIDTH, alignSelf: 'center' },
      bordered: {
        marginVertical: TABLET_WRAPPER_BORDERED_MARGIN_VERTICAL,
        paddingHorizontal: paddingMode === 'all' ? TABLET_WRAPPER_BORDERED_PADDING : 0,
        paddingVertical: paddingMode === 'none' ? 0 : TABLET_WRAPPER_BORDERED_PADDING,
        overflow: 'hidden',
        ...(!isTransparent && { borderRadius: Radius.XXL, backgroundColor: colors.system.surface }),
      },
    })
