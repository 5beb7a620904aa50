import { ColorPrimitive } from './ColorPrimitive'
import { createFont, getFamilyName } from './createFont'
import { FontWeight } from './FontWeight'
import { getNestedProperty } from './getNestedProperty'
import { Radius } from './Radius'
import { Spacing } from './Spacing'
import { THEME_AUTUMN_COLORS } from './ThemeColors/autumn'
import { THEME_DARK_COLORS } from './ThemeColors/dark'
import { THEME_LIGHT_COLORS } from './ThemeColors/light'
import { THEME_MIRAVEL_COLORS } from './ThemeColors/miravel'

const THEMES = [THEME_LIGHT_COLORS, THEME_DARK_COLORS, THEME_MIRAVEL_COLORS, THEME_AUTUMN_COLORS]

function getPaths(node: object, prefix = ''): string[] {
  return Object.entries(node).flatMap(([name, value]) =>
    typeof value === 'string' || Array.isArray(value)
      ? [prefix + name]
      : getPaths(value, `${prefix}${name}.`),
  )
}

test('all themes hold the same 90 tokens in the same order', () => {
  const paths = getPaths(THEME_LIGHT_COLORS)
  expect(paths).toHaveLength(90)
  for (const theme of THEMES) expect(getPaths(theme)).toEqual(paths)
})

test('tokens that belong together are equal in every theme', () => {
  for (const { learnButtons, elements, system, text } of THEMES) {
    expect(learnButtons.text.notQuite).toBe(learnButtons.text.hard)
    expect(learnButtons.bg.notQuite).toBe(learnButtons.bg.hard)
    expect(elements.clozeBg).toBe(elements.outlinePrimary)
    expect(elements.ioStroke).toBe(system.primary)
    expect(elements.accentButton).toBe(text.primary)
  }
})

test('translucent palette entries hold the colour of their name', () => {
  const opaque: Record<string, string> = ColorPrimitive
  const misnamed = ['Pink200Opacity90', 'Pink200Opacity0', 'AutumnF5EEEBOpacity90', 'AutumnF5EEEBOpacity0']
  for (const [name, value] of Object.entries(ColorPrimitive)) {
    const [base = '', percent] = name.split('Opacity')
    if (percent === undefined || misnamed.includes(name)) continue
    const channels = opaque[base]?.match(/[0-9A-F]{2}/g)?.map(hex => Number.parseInt(hex, 16))
    expect(value).toBe(`rgba(${channels?.join(', ')}, ${Number(percent) / 100})`)
  }
})

test.each([
  ['system.primary', '#009DFF'],
  ['learnButtons.text.again', '#FF375B'],
  ['system.nothing', undefined],
  ['system.primary.length', undefined],
  ['constructor', undefined],
])('the path %s leads to %s', (path: string, color) => {
  expect(getNestedProperty(THEME_LIGHT_COLORS, path)).toBe(color)
})

test('scales can be read by name and by value', () => {
  expect([Spacing.Half, Spacing.SixtyFive, Spacing.Hundred]).toEqual([2, 260, 400])
  expect([Radius[16], Spacing[16]]).toEqual(['L', 'Four'])
})

test('a font carries the family of its weight', () => {
  expect(createFont(16, FontWeight.W600)).toEqual({
    fontSize: 16,
    fontWeight: '600',
    lineHeight: 20.8,
    fontFamily: 'Inter-SemiBold',
  })
  expect(createFont(40, FontWeight.W700, 1).lineHeight).toBe(40)
  expect(getFamilyName(500)).toBe('Inter-Medium')
  expect(getFamilyName('400')).toBeUndefined()
})
