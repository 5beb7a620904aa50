import { createElement } from 'react'
import { type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
// Imported by its path, since type checks for browsers resolve `react-native-svg` to this module.
import type * as NativeSvg from 'react-native-svg/lib/typescript/index'

type Elements = typeof NativeSvg
type Length = number | string
type Pair = Length | Length[]

/** Props whose names or values differ between phones and browsers. */
type NativeProps = {
  style?: StyleProp<ViewStyle>
  testID?: string
  onPress?: () => void
  href?: string | ImageSourcePropType
  maskType?: string
  transform?: unknown
  rotation?: Length
  origin?: Pair
  scale?: Pair
  translate?: Pair
}

const toPair = (value: Pair) => {
  const [x = 0, y = x] = String(value).split(/[\s,]+/)
  return `${x},${y}`
}

/** Browsers need the address of a picture instead of its source object. */
const getAddress = (href: NativeProps['href']) =>
  typeof href === 'object' && 'uri' in href ? href.uri : href

/** Transforms that are written differently in an SVG attribute than in a style. */
const STEPS: Record<string, (value: Length) => string> = {
  translateX: x => `translate(${x},0)`,
  translateY: y => `translate(0,${y})`,
  rotate: angle => `rotate(${Number.parseFloat(String(angle))})`,
}

function writeTransform(transform: unknown) {
  if (!Array.isArray(transform)) return transform
  if (typeof transform[0] === 'number') return `matrix(${transform})`
  return transform
    .flatMap(step => Object.entries<Length>(step))
    .map(([name, value]) => STEPS[name]?.(value) ?? `${name}(${value})`)
    .join(' ')
}

function toAttributes(props: object) {
  const { style, testID, onPress, href, maskType, ...others }: NativeProps = props
  const { transform, rotation, origin, scale, translate, ...attributes } = others
  const steps = [
    translate !== undefined && `translate(${toPair(translate)})`,
    rotation !== undefined && `rotate(${[rotation, ...(origin ? [toPair(origin)] : [])]})`,
    scale !== undefined && `scale(${toPair(scale)})`,
    writeTransform(transform),
  ].filter(Boolean)
  return {
    ...attributes,
    ...((style || maskType) && { style: { ...StyleSheet.flatten(style), maskType } }),
    ...(testID && { 'data-testid': testID }),
    ...(onPress && { onClick: onPress }),
    ...(href && { href: getAddress(href) }),
    ...(steps.length > 0 && { transform: steps.join(' ') }),
  }
}

/** Each element takes the same props as on phones. */
type PropsOf<Element> = Element extends new (props: infer Props) => unknown ? Props & object : never

const createShape =
  <Name extends keyof Elements>(tag: string) =>
  (props: PropsOf<Elements[Name]>) =>
    createElement(tag, toAttributes(props))

/** Browsers draw vectors themselves: the bundler uses this instead of `react-native-svg`. */
export const Svg = createShape<'Svg'>('svg')
export default Svg

export const Circle = createShape<'Circle'>('circle')
export const ClipPath = createShape<'ClipPath'>('clipPath')
export const Defs = createShape<'Defs'>('defs')
export const Ellipse = createShape<'Ellipse'>('ellipse')
export const ForeignObject = createShape<'ForeignObject'>('foreignObject')
export const G = createShape<'G'>('g')
export const Image = createShape<'Image'>('image')
export const Line = createShape<'Line'>('line')
export const LinearGradient = createShape<'LinearGradient'>('linearGradient')
export const Marker = createShape<'Marker'>('marker')
export const Mask = createShape<'Mask'>('mask')
export const Path = createShape<'Path'>('path')
export const Pattern = createShape<'Pattern'>('pattern')
export const Polygon = createShape<'Polygon'>('polygon')
export const Polyline = createShape<'Polyline'>('polyline')
export const RadialGradient = createShape<'RadialGradient'>('radialGradient')
export const Rect = createShape<'Rect'>('rect')
export const Stop = createShape<'Stop'>('stop')
export const Text = createShape<'Text'>('text')
export const TextPath = createShape<'TextPath'>('textPath')
export const TSpan = createShape<'TSpan'>('tspan')
export const Use = createShape<'Use'>('use')
