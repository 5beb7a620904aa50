import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { StyleSheet } from 'react-native'
import {
  DAY_SIZE,
  STREAK_BACKGROUND_ANIMATION_DELAY,
  STREAK_BACKGROUND_ANIMATION_DURATION,
  STREAK_CIRCLE_POPIN_DELAY,
  STREAK_CIRCLE_POPIN_DURATION,
} from './constants'

const TODAY_SIZE = 24

const leftEnd = {
  left: '50%',
  marginLeft: -DAY_SIZE / 2,
  borderTopLeftRadius: Radius.Full,
  borderBottomLeftRadius: Radius.Full,
} as const
const rightEnd = {
  right: '50%',
  marginRight: -DAY_SIZE / 2,
  borderTopRightRadius: Radius.Full,
  borderBottomRightRadius: Radius.Full,
} as const

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    // As wide as its column, so that the bands of neighbours meet.
    cell: { flex: 1, height: DAY_SIZE, alignItems: 'center', justifyContent: 'center', zIndex: ZIndex.two },
    /** Its band grows out of the day before, beneath that day's own marks. */
    growingCell: { zIndex: ZIndex.one },
    mark: { position: 'absolute' },
    circle: {
      width: DAY_SIZE,
      height: DAY_SIZE,
      borderRadius: Radius.Full,
      borderWidth: 2,
      borderColor: colors.colors.orange,
    },
    today: {
      position: 'absolute',
      width: TODAY_SIZE,
      height: TODAY_SIZE,
      borderRadius: Radius.Full,
      backgroundColor: colors.elements.today,
    },
    number: { ...fonts.caption.small, color: colors.text.primary },

    band: { position: 'absolute', top: 0, bottom: 0, backgroundColor: colors.colors.orangeLight },
    start: { ...leftEnd, right: 0 },
    middle: { left: 0, right: 0 },
    end: { left: 0, ...rightEnd },
    single: { ...leftEnd, ...rightEnd },
    growingBand: { ...leftEnd, ...rightEnd, left: '-50%', backgroundColor: 'transparent' },
    bandFill: {
      height: '100%',
      borderRadius: Radius.Full,
      backgroundColor: colors.colors.orangeLight,
    },
  })

export const motions = createMotionStyles({
  growIn: {
    animationName: { from: { width: '0%' }, to: { width: '100%' } },
    animationDelay: STREAK_BACKGROUND_ANIMATION_DELAY,
    animationDuration: STREAK_BACKGROUND_ANIMATION_DURATION,
    animationTimingFunction: 'ease-in-out',
    animationFillMode: 'both',
  },
  popIn: {
    animationName: {
      '0%': { transform: [{ scale: 0 }] },
      '60%': { transform: [{ scale: 1.2 }] },
      '100%': { transform: [{ scale: 1 }] },
    },
    animationDelay: STREAK_CIRCLE_POPIN_DELAY,
    animationDuration: STREAK_CIRCLE_POPIN_DURATION,
    animationTimingFunction: 'ease-out',
    animationFillMode: 'both',
  },
})
