import { StyleSheet } from 'react-native'
import type { StyleContext } from '../Themes/StyleContext'

const BOUNCE_HEIGHT = 1000

export const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    navigationBarSeparator: { position: 'absolute', left: 0, right: 0 },
    topBounce: {
      position: 'absolute',
      left: 0,
      right: 0,
      top: -BOUNCE_HEIGHT,
      height: BOUNCE_HEIGHT,
      backgroundColor: colors.system.surface,
    },
  })
