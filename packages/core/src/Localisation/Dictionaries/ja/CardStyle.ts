import type { TranslationOf } from '../../types'
import type { CardStyle as English } from '../en/CardStyle'

export const CardStyle = {
  CardPreview_Content_ToSee_BackSide: 'カードをタップすると裏面が見られます',
  CardPreview_Content_ToSee_FrontSide: 'カードをタップすると表面が見られます',
  CardPreview_Header_Title: '/{{totalCards}}枚',
  CardStyle_Apply: '適用',
  CardStyle_Apply_toast: 'デッキにスタイルを適用しました',
  CardStyle_font: 'フォント',
  CardStyle_font_alignment: '文字揃え',
  CardStyle_font_fonts: 'フォント一覧',
  CardStyle_font_section_title: 'フォント',
  CardStyle_font_textSize: '文字サイズ',
  CardStyle_presets: 'プリセット',
  CardStyle_reset_all_changes: 'すべての変更をリセットしますか？',
  CardStyle_reset_toast: 'スタイルをリセットしました',
  CardStyle_sample: '物理学における<highlight>3種類のつり合い</highlight>とは何ですか？',
  CardStyle_title: 'カードのスタイル',
} satisfies TranslationOf<typeof English>
