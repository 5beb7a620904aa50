/** A small part of the Lottie format: rounded shapes and lines that move, grow and fade. */

type Point = [x: number, y: number]
type Value = number | readonly number[]

const SIZE = 684
const LENGTH = 240

const EASE = { i: { x: [0.3], y: [1] }, o: { x: [0.3], y: [0] } }

/** A value that passes through the given frames, at rest before the first and after the last. */
export const animate = (...keys: [frame: number, value: Value][]) => ({
  a: 1,
  k: keys.map(([t, value]) => ({ t, s: [value].flat(), ...EASE })),
})

type Animated = ReturnType<typeof animate>
type Property = Value | Animated

const isAnimated = (value: Property): value is Animated => typeof value === 'object' && 'k' in value
const toProperty = (value: Property) => (isAnimated(value) ? value : { a: 0, k: value })
const toColor = (hex: string) =>
  [1, 3, 5].map(start => Number.parseInt(hex.slice(start, start + 2), 16) / 255)

export const fill = (color: string) => ({
  ty: 'fl',
  c: toProperty([...toColor(color), 1]),
  o: toProperty(100),
})

export const stroke = (color: string, width: number) => ({
  ty: 'st',
  c: toProperty([...toColor(color), 1]),
  o: toProperty(100),
  w: toProperty(width),
  lc: 2,
  lj: 2,
})

export const box = (width: number, height: number, radius: number) => ({
  ty: 'rc',
  p: toProperty([0, 0]),
  s: toProperty([width, height]),
  r: toProperty(radius),
})

export const oval = (width: number, height: number, center: Point = [0, 0]) => ({
  ty: 'el',
  p: toProperty(center),
  s: toProperty([width, height]),
})

/** Straight lines from point to point. */
export const line = (points: Point[], isClosed = false) => {
  const corners = points.map(() => [0, 0])
  return { ty: 'sh', ks: { a: 0, k: { c: isClosed, v: points, i: corners, o: corners } } }
}

/** Draws only a share of the lines before it, in percent. */
export const trim = (end: Property) => ({
  ty: 'tm',
  s: toProperty(0),
  e: toProperty(end),
  o: toProperty(0),
  m: 1,
})

interface Placing {
  at?: Property
  scale?: Property
  turn?: Property
  opacity?: Property
}

/** Shapes that move together. The first layer of an animation lies on top. */
export const layer = (
  shapes: object[],
  { at = [0, 0], scale = 100, turn = 0, opacity = 100 }: Placing = {},
) => ({
  ty: 4,
  ip: 0,
  op: LENGTH,
  st: 0,
  ks: {
    p: toProperty(at),
    a: toProperty([0, 0]),
    s: typeof scale === 'number' ? toProperty([scale, scale]) : toProperty(scale),
    r: toProperty(turn),
    o: toProperty(opacity),
  },
  shapes: [
    {
      ty: 'gr',
      it: [
        ...shapes,
        {
          ty: 'tr',
          p: toProperty([0, 0]),
          a: toProperty([0, 0]),
          s: toProperty([100, 100]),
          r: toProperty(0),
          o: toProperty(100),
        },
      ],
    },
  ],
})

export const createAnimation = (layers: object[]) => ({
  v: '5.7.0',
  fr: 60,
  ip: 0,
  op: LENGTH,
  w: SIZE,
  h: SIZE,
  assets: [],
  layers: layers.map((content, index) => ({ ...content, ind: index + 1 })),
})
