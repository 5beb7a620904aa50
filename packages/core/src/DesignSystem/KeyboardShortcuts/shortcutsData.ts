import HideAllGuessOne from '@core/Assets/ImageOcclusion/HideAllGuessOne.png'
import HideOneGuessOne from '@core/Assets/ImageOcclusion/HideOneGuessOne.png'
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import type { ImageSourcePropType } from 'react-native'
import type { ShortcutType } from './ShortcutType'

export const HIDE_ALL_GUESS_ONE_IMAGE: ImageSourcePropType = HideAllGuessOne
export const HIDE_ONE_GUESS_ONE_IMAGE: ImageSourcePropType = HideOneGuessOne

/** The names of keys that are pressed together, such as ["mod", "enter"]. */
export type KeyCombination = readonly string[]

export type ShortcutData = {
  /** Hints show the first combination. */
  keys: readonly KeyCombination[]
  readonly title?: string
  /** Replaces the list of keys. The n-th placeholder becomes the n-th key of the first combination. */
  readonly overrideDescription?: string
  /** Centred by default. */
  titleAlignment?: 'left'
  /** Replaces the keys. */
  image?: ImageSourcePropType
  /** The width of the hint's content, in points. */
  maxWidth?: number
  /** The key's name in events of text fields. */
  nativeEventKeyCode?: string
}

const createRow = (titleKey: CorePlainKey, ...keys: KeyCombination[]) => ({
  keys,
  // A getter, since the table is created before the user's texts are loaded.
  get title() {
    return CoreI18n.t(titleKey)
  },
})

export const SHORTCUTS_DATA_MAP: Readonly<Record<ShortcutType, ShortcutData>> = {
  flip: createRow('DeckPreview_shortcuts_flip', ['space']),
  deck_preview_previous: createRow('DeckPreview_shortcuts_previous', ['left']),
  deck_preview_next: createRow('DeckPreview_shortcuts_next', ['right']),
  speed_learning_not_quite: { keys: [['1']] },
  speed_learning_got_it: { keys: [['2']] },
  spaced_repetition_again: { keys: [['1']] },
  spaced_repetition_hard: { keys: [['2']] },
  spaced_repetition_good: { keys: [['3']] },
  spaced_repetition_easy: { keys: [['4']] },
  undo: createRow('Learn_Shortcuts_Undo', ['Z']),
  show_type_answer: createRow('Learning_TypeInValue_placeholder', ['T']),
  close_type_answer: Object.assign(createRow('Learning_CloseTypeInValue_title', ['esc']), {
    nativeEventKeyCode: 'Escape',
  }),
  return_to_decks: { keys: [['enter']] },
  cloze: {
    keys: [['shift', '['], ['{']],
    get title() {
      return CoreI18n.t('ShortcutTooltip_cloze_title')
    },
    get overrideDescription() {
      return CoreI18n.t('ShortcutTooltip_cloze_description', {
        firstKey: '{{firstKey}}',
        secondKey: '{{secondKey}}',
      })
    },
  },
  image_occlusion: Object.assign(createRow('ShortcutTooltip_imageOcclusion_title', ['I']), {
    titleAlignment: 'left' as const,
    image: HIDE_ONE_GUESS_ONE_IMAGE,
    maxWidth: 216,
  }),
  bold: createRow('ShortcutTooltip_bold_title', ['mod', 'B']),
  italic: createRow('ShortcutTooltip_italic_title', ['mod', 'I']),
  underline: createRow('ShortcutTooltip_underline_title', ['mod', 'U']),
  strikethrough: createRow('ShortcutTooltip_strikethrough_title', ['mod', 'shift', 'X']),
  header: createRow('ShortcutTooltip_header_title', ['mod', 'alt', '3']),
  bulletList: createRow('ShortcutTooltip_bullet_list_title', ['mod', 'shift', '8']),
  numberedList: createRow('ShortcutTooltip_numbered_list_title', ['mod', 'shift', '7']),
  subscript: createRow('ShortcutTooltip_subscript_title', ['mod', ',']),
  superscript: createRow('ShortcutTooltip_superscript_title', ['mod', '.']),
  codeBlock: createRow('ShortcutTooltip_codeBlock_title', ['mod', 'alt', 'C']),
  toolbar: {
    keys: [['alt', 'F10']],
    get overrideDescription() {
      return CoreI18n.t('ShortcutTooltip_toolbar_description', { key1: '{{key1}}', key2: '{{key2}}' })
    },
  },
  study_cards: { keys: [['enter']] },
  io_remove_mask: createRow('ShortcutTooltip_IORemoveMask_title', ['backspace']),
  io_zoom: {
    keys: [['mod', 'up', 'down']],
    get title() {
      return CoreI18n.t('ShortcutTooltip_IOZoom_title')
    },
    get overrideDescription() {
      return CoreI18n.t('ShortcutTooltip_IOZoom_description', {
        key1: '{{key1}}',
        key2: '{{key2}}',
        key3: '{{key3}}',
      })
    },
  },
  io_zoom_in: { keys: [['mod', 'up']] },
  io_zoom_out: { keys: [['mod', 'down']] },
  io_hand_tool: createRow('ShortcutTooltip_IOHandTool_title', ['H']),
  save: createRow('Common_Save', ['mod', 'enter']),
  close: { keys: [['esc']] },
  search: { keys: [['mod', 'F']] },
  edit: { keys: [['E']] },
  next: { keys: [['right']] },
  previous: { keys: [['left']] },
  continue: { keys: [['enter']] },
  submit: { keys: [['enter']] },
  trigger_add: { keys: [['mod', 'enter']] },
}
