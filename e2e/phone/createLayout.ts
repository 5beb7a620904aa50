import { loadYoga, type MeasureFunction, MeasureMode, type Node } from 'yoga-layout/load'

type View = { name: string; props: object; children: View[] }
/** In points, within the view around it. */
export type Box = { left: number; top: number; width: number; height: number }

/** The smallest phone, with the largest text that Android offers. */
export const WINDOW = { width: 320, height: 568, scale: 2, fontScale: 2 }

/** Styles that take words. The engine has constants for them: "space-between" is JUSTIFY_SPACE_BETWEEN. */
const WORDS: Record<string, string> = {
  flexDirection: 'FLEX_DIRECTION',
  justifyContent: 'JUSTIFY',
  alignItems: 'ALIGN',
  alignSelf: 'ALIGN',
  flexWrap: 'WRAP',
  positionType: 'POSITION_TYPE',
  display: 'DISPLAY',
  overflow: 'OVERFLOW',
}
const SIDES =
  /^(margin|padding|border|position)(Top|Right|Bottom|Left|Start|End|Horizontal|Vertical)?(Width)?$/
const SIZES = /^(flex(Grow|Shrink|Basis)?|(min|max)?(width|height)|aspectRatio)$/i

const capitalize = (name: string) => name.charAt(0).toUpperCase() + name.slice(1)

/** The engine's name for a style: phones call the sides of `position` just "top" or "left". */
function getName(style: string) {
  if (style === 'position') return 'positionType'
  return /^(top|right|bottom|left|start|end)$/.test(style) ? `position${capitalize(style)}` : style
}

const isText = ({ name }: View) => /Text/.test(name)
const getText = ({ props, children }: View): string =>
  'text' in props ? String(props.text) : children.map(getText).join('')

/** The width of a letter, as a part of the font's size. */
const LETTER_WIDTH = 0.55

/** Breaks a text into lines as phones do, with letters of the same width. */
function measureText(view: View): MeasureFunction {
  const read = (name: string): unknown => Reflect.get(view.props, name)
  const get = (name: string, fallback: number) => Number(read(name) ?? fallback)
  const scale =
    read('allowFontScaling') === false ? 1 : Math.min(WINDOW.fontScale, get('maxFontSizeMultiplier', 9))
  const size = get('fontSize', 14)
  const words = getText(view)
    .split(/\s/)
    .map(word => (word.length + 1) * LETTER_WIDTH * size * scale)
  return (width, mode) => {
    const room = mode === MeasureMode.Undefined ? Infinity : width
    let lines = 1
    let used = 0
    for (const word of words) {
      if (used > 0 && used + word > room) {
        lines += 1
        used = 0
      }
      used += word
    }
    const height = Math.min(lines, get('numberOfLines', lines)) * get('lineHeight', 1.2 * size) * scale
    return { width: Math.min(room, lines > 1 ? room : used), height }
  }
}

/** React Native's own layout engine. Only the sizes of texts are estimated. */
export async function createLayout() {
  const yoga = await loadYoga()

  function createNode(view: View): Node {
    const node = yoga.Node.create()
    const set = (name: string, ...values: unknown[]) =>
      Reflect.apply(Reflect.get(node, `set${capitalize(name)}`), node, values)
    for (const [style, value] of Object.entries(view.props)) {
      if ((typeof value !== 'number' && typeof value !== 'string') || value === 'auto') continue
      const name = getName(style)
      const [, sided, side = 'all'] = SIDES.exec(name) ?? []
      const word: unknown = Reflect.get(yoga, `${WORDS[name]}_${value}`.toUpperCase().replaceAll('-', '_'))
      if (word !== undefined) set(name, word)
      else if (sided) set(sided, Reflect.get(yoga, `EDGE_${side.toUpperCase()}`), value)
      else if (SIZES.test(name)) set(name, value)
      else if (name === 'gap') set(name, yoga.GUTTER_ALL, value)
    }
    if (isText(view)) node.setMeasureFunc(measureText(view))
    else for (const [index, child] of view.children.entries()) node.insertChild(createNode(child), index)
    return node
  }

  return function layOut(views: View[]) {
    const boxes = new Map<object, Box>()
    const collect = (view: View, node: Node) => {
      boxes.set(view, node.getComputedLayout())
      if (isText(view)) return
      for (const [index, child] of view.children.entries()) collect(child, node.getChild(index))
    }
    const window = { name: 'Window', props: WINDOW, children: views }
    const root = createNode(window)
    root.calculateLayout(WINDOW.width, WINDOW.height)
    collect(window, root)
    root.freeRecursive()
    return boxes
  }
}
