import { ColorCSSVariables } from '@core/Components/CardPage/Styles/colorVariables'
import type { CorePlainKey } from '@core/Localisation/CoreI18n'
import type { RichTextEditorHandle } from '../../Host/RichTextEditor/types'
import type { ToolbarState } from '../../Messages/ToolbarState'

export const ToolbarHighlightBgAction = {
  transparent: 'transparent',
  greenLight: 'greenLight',
  redLight: 'redLight',
  blueLight: 'blueLight',
  orangeLight: 'orangeLight',
  violetLight: 'violetLight',
} as const
export const ToolbarHighlightFontAction = {
  default: 'default',
  green: 'green',
  red: 'red',
  blue: 'blue',
  orange: 'orange',
  violet: 'violet',
} as const
type BgAction = keyof typeof ToolbarHighlightBgAction
type FontAction = keyof typeof ToolbarHighlightFontAction

/** Notes store the names of theme colours, so that coloured text stays readable in every theme. */
export const HIGHLIGHT_ACTION_COLORS: Readonly<Record<string, string>> = {
  greenLight: ColorCSSVariables.highlightGreen,
  redLight: ColorCSSVariables.highlightRed,
  blueLight: ColorCSSVariables.highlightBlue,
  orangeLight: ColorCSSVariables.highlightOrange,
  violetLight: ColorCSSVariables.highlightViolet,
  green: ColorCSSVariables.colorGreen,
  red: ColorCSSVariables.colorRed,
  blue: ColorCSSVariables.colorBlue,
  orange: ColorCSSVariables.colorOrange,
  violet: ColorCSSVariables.colorViolet,
} satisfies Record<Exclude<BgAction | FontAction, 'transparent' | 'default'>, string>

/** Names for tooltips and screen readers. */
export const HIGHLIGHT_ACTION_TITLES: Readonly<Record<string, CorePlainKey>> = {
  transparent: 'Toolbar_Highlight_transparent',
  greenLight: 'Toolbar_Highlight_greenLight',
  redLight: 'Toolbar_Highlight_redLight',
  blueLight: 'Toolbar_Highlight_blueLight',
  orangeLight: 'Toolbar_Highlight_orangeLight',
  violetLight: 'Toolbar_Highlight_violetLight',
  default: 'Toolbar_FontColor_default',
  green: 'Toolbar_FontColor_green',
  red: 'Toolbar_FontColor_red',
  blue: 'Toolbar_FontColor_blue',
  orange: 'Toolbar_FontColor_orange',
  violet: 'Toolbar_FontColor_violet',
} satisfies Record<BgAction | FontAction, CorePlainKey>

export const HIGHLIGHT_ACTION_GROUPS: readonly (readonly string[])[] = [
  Object.values(ToolbarHighlightBgAction),
  Object.values(ToolbarHighlightFontAction),
]

export const checkIsBgAction = (action: string) => Object.hasOwn(ToolbarHighlightBgAction, action)

type Context = { editor: RichTextEditorHandle | null; state?: ToolbarState; action: string }

/** A colour can be replaced by another or removed by the first of its group. Pressing it again changes nothing. */
export function getHighlightBarItemProps({ editor, state, action }: Context) {
  const formatType = checkIsBgAction(action) ? 'highlight' : 'color'
  const current = formatType === 'highlight' ? state?.highlight : state?.textStyle
  const variable = HIGHLIGHT_ACTION_COLORS[action]
  if (!variable) return { isActive: !current, onPress: () => editor?.unformat(formatType) }

  const color = `var(${variable})`
  const isActive = !!current && current.color === color
  return { isActive, onPress: () => !isActive && editor?.format(formatType, { color }) }
}
