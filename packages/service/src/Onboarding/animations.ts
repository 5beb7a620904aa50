import { animate, box, createAnimation, fill, layer, line, oval, stroke, trim } from './lottie.ts'

const INK = '#1C2430'
const SOFT = '#D6DDE6'
const WHITE = '#FFFFFF'
const BLUE = '#2EACFB'
const PALE_BLUE = '#DDF1FF'
const VIOLET = '#7A6FF0'
const ORANGE = '#FF9F45'
const GREEN = '#47C700'
const PALE_GREEN = '#ECFFD6'

type Point = [number, number]

/** A size that grows from nothing to a little beyond the full one, settles, and shrinks at the end. */
const popIn = (start: number) =>
  animate(
    [start, [0, 0]],
    [start + 16, [112, 112]],
    [start + 26, [100, 100]],
    [220, [100, 100]],
    [236, [0, 0]],
  )

/** The names in a drawing are hidden and appear one by one. */
function drawCell() {
  const labels: { at: Point; from: Point; color: string }[] = [
    { at: [520, 170], from: [342, 300], color: VIOLET },
    { at: [552, 350], from: [424, 372], color: ORANGE },
    { at: [500, 530], from: [262, 432], color: GREEN },
  ]
  return createAnimation([
    ...labels.flatMap(({ at }, index) => {
      const start = 60 + index * 42
      const opacity = animate([start, 100], [start + 14, 0], [222, 0], [238, 100])
      const scale = animate([start, [100, 100]], [start + 14, [116, 116]], [222, [100, 100]])
      const dots = [-26, 0, 26].map(x => oval(12, 12, [x, 0]))
      return [
        layer([...dots, fill(WHITE)], { at, scale, opacity }),
        layer([box(168, 64, 20), fill(BLUE)], { at, scale, opacity }),
      ]
    }),
    ...labels.flatMap(({ at, color }) => [
      layer([box(96, 14, 7), fill(color)], { at }),
      layer([box(160, 58, 18), stroke(SOFT, 4), fill(WHITE)], { at }),
    ]),
    ...labels.map(({ at, from }) => layer([line([from, [at[0] - 80, at[1]]]), stroke(SOFT, 5)])),
    layer([oval(36, 36), fill(WHITE)], {
      at: animate([0, [318, 292]], [120, [334, 306]], [240, [318, 292]]),
    }),
    layer([oval(124, 124, [318, 300]), fill(VIOLET)]),
    layer([oval(96, 48), fill(ORANGE)], { at: [404, 384], turn: animate([0, -24], [120, -10], [240, -24]) }),
    layer([oval(80, 40), fill(ORANGE)], { at: [196, 258], turn: animate([0, 34], [120, 20], [240, 34]) }),
    layer([oval(56, 56, [240, 436]), oval(34, 34, [306, 462]), fill(GREEN)]),
    layer([oval(420, 400), stroke(GREEN, 14), fill(PALE_GREEN)], {
      at: [284, 350],
      scale: animate([0, [100, 100]], [120, [103, 101]], [240, [100, 100]]),
    }),
  ])
}

/** Two squares make a third, which fills the blank in the line. */
function drawFormula() {
  const corners: [Point, Point, Point] = [
    [222, 380],
    [222, 190],
    [474, 380],
  ]
  const place: Point = [520, 520]
  return createAnimation([
    layer([box(92, 92, 20), fill(VIOLET)], {
      at: animate([96, [348, 285]], [134, place]),
      scale: animate([80, [0, 0]], [98, [110, 110]], [134, [100, 100]], [220, [100, 100]], [236, [0, 0]]),
    }),
    layer([box(100, 100, 24), stroke(SOFT, 6)], { at: place }),
    layer([
      line([
        [400, 508],
        [432, 508],
      ]),
      line([
        [400, 532],
        [432, 532],
      ]),
      stroke(INK, 9),
    ]),
    layer([box(92, 92, 20), fill(ORANGE)], { at: [326, 520], scale: popIn(44) }),
    layer([
      line([
        [230, 520],
        [262, 520],
      ]),
      line([
        [246, 504],
        [246, 536],
      ]),
      stroke(INK, 9),
    ]),
    layer([box(92, 92, 20), fill(BLUE)], { at: [166, 520], scale: popIn(26) }),
    layer([
      line([corners[1], corners[2]]),
      trim(animate([52, 0], [82, 100], [222, 100], [238, 0])),
      stroke(VIOLET, 16),
    ]),
    layer([
      line([corners[0], corners[2]]),
      trim(animate([30, 0], [58, 100], [222, 100], [238, 0])),
      stroke(ORANGE, 16),
    ]),
    layer([
      line([corners[0], corners[1]]),
      trim(animate([8, 0], [34, 100], [222, 100], [238, 0])),
      stroke(BLUE, 16),
    ]),
    layer([
      line([
        [222, 344],
        [258, 344],
        [258, 380],
      ]),
      stroke(SOFT, 7),
    ]),
    layer([line(corners, true), fill(PALE_BLUE)]),
  ])
}

/** A card is read aloud: the words light up while the sound goes out from it. */
function drawSpeech() {
  const words: { x: number; y: number; width: number }[] = [
    { x: 214, y: 216, width: 108 },
    { x: 352, y: 216, width: 132 },
    { x: 474, y: 216, width: 76 },
    { x: 246, y: 268, width: 172 },
    { x: 414, y: 268, width: 128 },
  ]
  const waves = [150, 196, 242].map((size, index) => {
    const start = 20 + index * 14
    const opacity = animate(
      [start, 0],
      [start + 20, 70],
      [start + 60, 0],
      [start + 100, 0],
      [start + 120, 70],
      [start + 160, 0],
    )
    const scale = animate(
      [start, [80, 80]],
      [start + 60, [108, 108]],
      [start + 100, [80, 80]],
      [start + 160, [108, 108]],
    )
    return layer([oval(size, size), stroke(BLUE, 8)], { at: [342, 430], scale, opacity })
  })
  return createAnimation([
    layer([
      line(
        [
          [312, 418],
          [328, 418],
          [348, 400],
          [348, 460],
          [328, 442],
          [312, 442],
        ],
        true,
      ),
      stroke(WHITE, 8),
      fill(WHITE),
    ]),
    layer([
      line([
        [366, 416],
        [374, 430],
        [366, 444],
      ]),
      stroke(WHITE, 8),
    ]),
    layer([oval(116, 116), fill(BLUE)], {
      at: [342, 430],
      scale: animate(
        [0, [100, 100]],
        [20, [108, 108]],
        [40, [100, 100]],
        [120, [100, 100]],
        [140, [108, 108]],
        [160, [100, 100]],
      ),
    }),
    ...waves,
    ...words.map(({ x, y, width }, index) => {
      const start = 24 + index * 34
      return layer([box(width, 24, 12), fill(VIOLET)], {
        at: [x, y],
        opacity: animate([start, 0], [start + 10, 100], [216, 100], [234, 0]),
      })
    }),
    ...words.map(({ x, y, width }) => layer([box(width, 24, 12), fill(SOFT)], { at: [x, y] })),
    layer([box(460, 480, 48), fill(WHITE)], { at: [342, 342] }),
    layer([box(460, 480, 48), fill(PALE_BLUE)], {
      at: [342, 342],
      turn: animate([0, -6], [120, -8], [240, -6]),
    }),
  ])
}

/** Animations for the first steps of the onboarding, by subject. */
export const ANIMATIONS: ReadonlyMap<string, () => object> = new Map([
  ['diff1_biology.json', drawCell],
  ['diff1_mathematics.json', drawFormula],
  ['diff1_english.json', drawSpeech],
])
