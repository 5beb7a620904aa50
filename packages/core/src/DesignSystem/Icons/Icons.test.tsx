import { render } from '@testing-library/react-native'
import { StyleSheet, View } from 'react-native'
import { THEME_DARK_COLORS } from '../Tokens/ThemeColors/dark'
import { THEME_LIGHT_COLORS } from '../Tokens/ThemeColors/light'
import { makeArrowIcon } from './makeArrowIcon'
import { makeFolderIcon } from './makeFolderIcon'
import { type DrawingProps, makeIcon } from './makeIcon'

const { system, colors } = THEME_LIGHT_COLORS

const Icon = makeIcon((props: DrawingProps) => <View testID="drawing" {...props} />)
const Arrow = makeArrowIcon(Icon)
const Folder = makeFolderIcon(Icon)

async function draw(element: React.ReactElement) {
  const { getByTestId } = await render(element)
  const drawing = getByTestId('drawing', { includeHiddenElements: true })
  return { drawing: drawing.props, box: StyleSheet.flatten(drawing.parent?.props.style) }
}

test.each([
  ['the token for text on surfaces', <Icon key={0} />, system.onSurface],
  ['a token', <Icon key={0} colorToken="system.error" />, system.error],
  ['a colour before a token', <Icon key={0} color="gold" colorToken="system.error" />, 'gold'],
  ['another theme', <Icon key={0} themeOverrideID="dark" />, THEME_DARK_COLORS.system.onSurface],
  ['the folder before a colour', <Folder key={0} folderColor="green" color="gold" />, colors.green],
  [
    'no colour for an unknown folder colour',
    <Folder key={0} folderColor="pink" color="gold" />,
    system.onSurface,
  ],
  ['a colour without a folder colour', <Folder key={0} color="gold" />, 'gold'],
])('an icon takes %s', async (_, element, color) => {
  expect((await draw(element)).drawing).toMatchObject({ width: 24, height: 24, color })
})

test('a container keeps its size whatever the icon in it', async () => {
  const { drawing, box } = await draw(<Icon containerType="secondary" size={16} themeOverrideID="dark" />)
  expect(drawing.width).toBe(16)
  expect(box).toMatchObject({
    width: 20,
    height: 20,
    backgroundColor: THEME_DARK_COLORS.system.onSurfaceSecondary,
  })
})

test('an arrow turns with its container, and its `opacity` replaces the one in its style', async () => {
  const { box } = await draw(<Arrow direction="up" opacity={0.3} style={{ opacity: 1 }} />)
  expect(box).toMatchObject({ transform: [{ rotate: '270deg' }], opacity: 0.3 })
})
