import { render } from '@testing-library/react-native'
import type { StyleContext } from './StyleContext'
import { createFixedTheme, ThemeContext } from './ThemeContext'
import type { ThemeID } from './ThemeID'
import { useStyles } from './useStyles'
import { useStylesArgs } from './useStylesArgs'

const createPlain = jest.fn(({ colors, themeID }: StyleContext) => ({
  color: colors.system.primary,
  themeID,
}))
const createSized = jest.fn((size: { side: number }) => () => ({ width: size.side }))

let sheets: { plain: object; sized: object; forced: object }
function Reader({ side }: { side: number }) {
  sheets = {
    plain: useStyles(createPlain),
    forced: useStyles(createPlain, 'light'),
    sized: useStylesArgs(createSized, [{ side }]),
  }
  return null
}
const draw = (side: number, id: ThemeID) => (
  <ThemeContext value={createFixedTheme(id)}>
    <Reader side={side} />
  </ThemeContext>
)

test('style sheets are created again only when a value in them changes', async () => {
  const { rerender } = await render(draw(10, 'dark'))
  const first = sheets
  expect(first.plain).toEqual({ color: '#72C8FF', themeID: 'dark' })
  expect(first.forced).toEqual({ color: '#009DFF', themeID: 'dark' })

  await rerender(draw(10, 'dark'))
  expect(sheets.plain).toBe(first.plain)
  expect(sheets.sized).toBe(first.sized)

  await rerender(draw(20, 'dark'))
  expect(sheets.plain).toBe(first.plain)
  expect(sheets.sized).toEqual({ width: 20 })

  await rerender(draw(20, 'customMiravel'))
  expect(sheets.plain).toEqual({ color: '#DD2575', themeID: 'customMiravel' })
})
