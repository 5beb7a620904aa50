import type { Dictionary } from '@core/Localisation/types'

export const CardStyle = {
  CardPreview_Content_ToSee_BackSide: 'To see the back side tap on the card',
  CardPreview_Content_ToSee_FrontSide: 'To see the front side tap on the card',
  CardPreview_Header_Title: '/{{totalCards}} cards',
  CardStyle_Apply: 'Apply',
  CardStyle_Apply_toast: 'Custom style applied to the deck',
  CardStyle_font: 'Font',
  CardStyle_font_alignment: 'Alignment',
  CardStyle_font_fonts: 'Fonts',
  CardStyle_font_section_title: 'Font',
  CardStyle_font_textSize: 'Text size',
  CardStyle_presets: 'Presets',
  CardStyle_reset_all_changes: 'Reset all changes?',
  CardStyle_reset_toast: 'Custom styles reset',
  CardStyle_sample: 'What are the <highlight>3 different types of equilibrium</highlight> in physics?',
  CardStyle_title: 'Card style',
} as const satisfies Dictionary
