import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

type Style = Record<string, unknown>

const TIMES = ['transitionDuration', 'transitionDelay', 'animationDuration', 'animationDelay']

const toTime = (value: unknown) => (typeof value === 'number' ? `${value}ms` : value)
const toList = (value: unknown, convert: (item: unknown) => unknown) =>
  Array.isArray(value) ? value.map(convert).join() : convert(value)
const toPropertyName = (name: unknown) => String(name).replace(/[A-Z]/g, letter => `-${letter.toLowerCase()}`)

const toTransform = (transform: object) =>
  Object.entries(transform).map(([name, value]) => {
    const isLength = typeof value === 'number' && name.startsWith('translate')
    return `${name}(${value}${isLength ? 'px' : ''})`
  })

/** react-native-web converts transforms in styles, but not in the steps of an animation. */
const writeTransforms = (keyframes: object) =>
  Object.fromEntries(
    Object.entries(keyframes).map(([step, style]) => [
      step,
      Array.isArray(style.transform)
        ? { ...style, transform: style.transform.flatMap(toTransform).join(' ') }
        : style,
    ]),
  )

const animations = new Map<string, unknown>()

/** Creates the CSS rules of an animation once, and returns their name. */
function getAnimation(keyframes: object) {
  const key = JSON.stringify(keyframes)
  const known = animations.get(key)
  if (known) return known
  const rule: object = { animationKeyframes: writeTransforms(keyframes) }
  const { animation } = StyleSheet.create({ animation: rule })
  animations.set(key, animation)
  return animation
}

/** Browsers animate styles themselves. Only some notation differs. */
export function toWebStyle(style: unknown): StyleProp<ViewStyle> {
  const { animationName, ...flat }: Style = { ...StyleSheet.flatten(style as StyleProp<ViewStyle>) }
  for (const name of TIMES) if (name in flat) flat[name] = toList(flat[name], toTime)
  if (flat.transitionProperty) flat.transitionProperty = toList(flat.transitionProperty, toPropertyName)
  const animation =
    animationName && typeof animationName === 'object' ? getAnimation(animationName) : undefined
  return [flat, animation] as StyleProp<ViewStyle>
}
