import {
  AIColoredIcon,
  AudioIcon,
  BulletListIcon,
  ClozeIcon,
  DrawIcon,
  EmbedIcon,
  FormulaIcon,
  ImageIcon,
  ImageOcclusionIcon,
  LinkIcon,
  NumberedListIcon,
  ScanTextIcon,
  SubscriptIcon,
  SuperscriptIcon,
  TextBoldIcon,
  TextHeadingIcon,
  TextHighlightIcon,
  TextItalicIcon,
  TextStrikethroughIcon,
  TextUnderlineIcon,
} from '@core/DesignSystem/Icons/Glyphs'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { ToolbarAction } from '../ToolbarAction'

type Tool = { title: CorePlainKey; Icon: IconComponent; shortcutType?: ShortcutType }

/** Every tool of the editor in the order in which a new toolbar shows them. */
export const TOOLS: ReadonlyMap<string, Tool> = new Map([
  [ToolbarAction.aiTemplates, { title: 'RTE_tools_aiTemplates', Icon: AIColoredIcon }],
  [ToolbarAction.picture, { title: 'RTE_tools_picture', Icon: ImageIcon }],
  [ToolbarAction.canvas, { title: 'RTE_tools_canvas', Icon: DrawIcon }],
  [ToolbarAction.cloze, { title: 'RTE_tools_cloze', Icon: ClozeIcon, shortcutType: ShortcutType.Cloze }],
  [
    ToolbarAction.imageOcclusion,
    {
      title: 'RTE_tools_imageOcclusion',
      Icon: ImageOcclusionIcon,
      shortcutType: ShortcutType.ImageOcclusion,
    },
  ],
  [ToolbarAction.tts, { title: 'RTE_tools_tts', Icon: AudioIcon }],
  [ToolbarAction.scanText, { title: 'RTE_tools_scanText', Icon: ScanTextIcon }],
  [ToolbarAction.highlight, { title: 'RTE_tools_highlight', Icon: TextHighlightIcon }],
  [ToolbarAction.bold, { title: 'RTE_tools_bold', Icon: TextBoldIcon, shortcutType: ShortcutType.Bold }],
  [
    ToolbarAction.italic,
    { title: 'RTE_tools_italic', Icon: TextItalicIcon, shortcutType: ShortcutType.Italic },
  ],
  [
    ToolbarAction.underline,
    { title: 'RTE_tools_underline', Icon: TextUnderlineIcon, shortcutType: ShortcutType.Underline },
  ],
  [
    ToolbarAction.strike,
    { title: 'RTE_tools_strike', Icon: TextStrikethroughIcon, shortcutType: ShortcutType.Strikethrough },
  ],
  [
    ToolbarAction.heading,
    { title: 'RTE_tools_header', Icon: TextHeadingIcon, shortcutType: ShortcutType.Header },
  ],
  [
    ToolbarAction.bulletList,
    { title: 'RTE_tools_bullet_list', Icon: BulletListIcon, shortcutType: ShortcutType.BulletList },
  ],
  [
    ToolbarAction.orderedList,
    { title: 'RTE_tools_ordered_list', Icon: NumberedListIcon, shortcutType: ShortcutType.NumberedList },
  ],
  [
    ToolbarAction.subscript,
    { title: 'RTE_tools_subscript', Icon: SubscriptIcon, shortcutType: ShortcutType.Subscript },
  ],
  [
    ToolbarAction.superscript,
    { title: 'RTE_tools_superscript', Icon: SuperscriptIcon, shortcutType: ShortcutType.Superscript },
  ],
  [ToolbarAction.math, { title: 'RTE_tools_math', Icon: FormulaIcon }],
  [
    ToolbarAction.codeBlock,
    { title: 'RTE_tools_codeBlock', Icon: EmbedIcon, shortcutType: ShortcutType.CodeBlock },
  ],
  [ToolbarAction.link, { title: 'RTE_tools_link', Icon: LinkIcon }],
] satisfies [ToolbarAction, Tool][])

/** The names of the tools in the current language. */
export const getRTETools = () => new Map([...TOOLS].map(([id, { title }]) => [id, CoreI18n.t(title)]))
