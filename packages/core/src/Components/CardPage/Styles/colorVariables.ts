import type { ThemeColors } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'

/** Coloured words in notes use these properties, so that they stay readable in every theme. */
export const ColorCSSVariables = {
  colorRed: '--theme-color-red',
  colorGreen: '--theme-color-green',
  colorBlue: '--theme-color-blue',
  colorOrange: '--theme-color-orange',
  colorViolet: '--theme-color-violet',
  highlightRed: '--theme-highlight-red',
  highlightGreen: '--theme-highlight-green',
  highlightBlue: '--theme-highlight-blue',
  highlightOrange: '--theme-highlight-orange',
  highlightViolet: '--theme-highlight-violet',
} as const

export const getCSSVariablesColorsMap = ({ colors, highlight }: ThemeColors) =>
  new Map<string, string>([
    [ColorCSSVariables.colorRed, colors.red],
    [ColorCSSVariables.colorGreen, colors.green],
    [ColorCSSVariables.colorBlue, colors.blue],
    [ColorCSSVariables.colorOrange, colors.orange],
    [ColorCSSVariables.colorViolet, colors.violet],
    [ColorCSSVariables.highlightRed, highlight.red],
    [ColorCSSVariables.highlightGreen, highlight.green],
    [ColorCSSVariables.highlightBlue, highlight.blue],
    [ColorCSSVariables.highlightOrange, highlight.orange],
    [ColorCSSVariables.highlightViolet, highlight.violet],
  ])

/** Declarations for the root of a page. */
export const getColorCSSVariablesString = (colors: ThemeColors) =>
  [...getCSSVariablesColorsMap(colors)].map(([name, color]) => `\n${name}: ${color};`).join('')

/** The theme's colour for a property's name, bare or as `var(…)`. */
export function getColorFromCSSVariables(colors: ThemeColors, value?: string | null): string | undefined {
  const name = value?.startsWith('var(') ? value.slice('var('.length).replace(')', '') : value
  return name ? getCSSVariablesColorsMap(colors).get(name) : undefined
}
