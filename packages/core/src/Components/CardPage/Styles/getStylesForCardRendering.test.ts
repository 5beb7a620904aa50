/** @jest-environment jsdom */
import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { THEME_LIGHT_COLORS } from '@core/DesignSystem/Tokens/ThemeColors/light'
import { getStylesForCardRendering } from './getStylesForCardRendering'

test('code is written from left to right, unless an imported card gives it a direction of its own', () => {
  const styles = getStylesForCardRendering(THEME_LIGHT_COLORS, ThemeID.light, null, null)
  document.body.innerHTML = `${styles}<pre></pre><pre dir="rtl"></pre>`
  const directions = Array.from(document.querySelectorAll('pre'), code => getComputedStyle(code).direction)
  expect(directions).toEqual(['ltr', ''])
})
