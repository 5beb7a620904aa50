import { AILoader } from '@core/DesignSystem/Loaders/AILoader/AILoader'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { MotionView } from '@core/Platform/MotionView'
import type { MotionStyle } from '@core/Platform/MotionView/types'
import { StyleSheet, View } from 'react-native'
import { getImagePlace } from '../Geometry/getImagePlace'
import type { ImageLayoutData } from '../types'

/** Covers exactly the picture while its labels are being detected. */
export function IOScanLoading({ imageData }: { imageData: ImageLayoutData }) {
  const styles = useStyles(createStyles)
  return (
    <View style={[styles.container, getImagePlace(imageData)]} pointerEvents="none">
      <MotionView style={[styles.line, SCAN]} />
      <AILoader />
    </View>
  )
}

const SCAN: MotionStyle = {
  animationName: { from: { top: '0%' }, to: { top: '100%' } },
  animationDuration: '1.6s',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
  animationTimingFunction: 'ease-in-out',
}

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    container: {
      position: 'absolute',
      overflow: 'hidden',
      zIndex: ZIndex.one,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(0, 0, 0, 0.2)',
    },
    line: {
      position: 'absolute',
      left: 0,
      right: 0,
      height: 3,
      backgroundColor: colors.constants.white,
      shadowColor: colors.elements.ioStroke,
      shadowOpacity: 1,
      shadowRadius: 12,
      shadowOffset: { width: 0, height: 0 },
    },
  })
