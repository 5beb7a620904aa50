import { type ComponentProps, createElement } from 'react'
import { StyleSheet } from 'react-native'
import type NativeSvg from 'react-native-svg'

const createShape = (tag: string) => (props: object) => createElement(tag, props)

/** A browser draws vectors by itself: the bundler puts this in the place of `react-native-svg`. */
export const Svg = ({ style, testID, ...props }: ComponentProps<typeof NativeSvg>) =>
  createElement('svg', { ...props, style: StyleSheet.flatten(style), 'data-testid': testID })
export default Svg

export const Circle = createShape('circle')
export const Ellipse = createShape('ellipse')
export const G = createShape('g')
export const Line = createShape('line')
export const LinearGradient = createShape('linearGradient')
export const Path = createShape('path')
export const Polygon = createShape('polygon')
export const Polyline = createShape('polyline')
export const Rect = createShape('rect')
export const Stop = createShape('stop')
