import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { DEFAULT_NAVIGATION_BAR_HEIGHT } from '@core/DesignSystem/Tokens/Layout'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { StyleSheet } from 'react-native'
import { WEB_ONBOARDING_CONTENT_WIDTH } from '../Layout/constants'

export const createStyles = ({ colors }: StyleContext) => ({
  ...StyleSheet.create({
    header: {
      position: 'absolute',
      left: 0,
      right: 0,
      height: DEFAULT_NAVIGATION_BAR_HEIGHT,
      zIndex: ZIndex.one,
    },
    row: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.Three,
      width: '100%',
      maxWidth: WEB_ONBOARDING_CONTENT_WIDTH,
      alignSelf: 'center',
      paddingHorizontal: Spacing.Four,
    },
    side: { width: Spacing.Eight, height: Spacing.Eight, alignItems: 'center', justifyContent: 'center' },
    middle: { flex: 1, alignItems: 'center' },
    track: {
      width: 230,
      maxWidth: '100%',
      height: Spacing.Two,
      borderRadius: Radius.Full,
      backgroundColor: colors.system.surface,
      overflow: 'hidden',
    },
    fill: { height: '100%', borderRadius: Radius.Full, backgroundColor: colors.system.primary },
  }),
  ...createMotionStyles({
    appearing: { animationName: { from: { opacity: 0 }, to: { opacity: 1 } }, animationDuration: 300 },
    growing: { transitionProperty: 'width', transitionDuration: 400, transitionTimingFunction: 'ease-out' },
  }),
})
