import type { TranslationOf } from '../../types'
import type { CardStyle as English } from '../en/CardStyle'

export const CardStyle = {
  CardPreview_Content_ToSee_BackSide: 'Tippe auf die Karte, um die Rückseite zu sehen',
  CardPreview_Content_ToSee_FrontSide: 'Tippe auf die Karte, um die Vorderseite zu sehen',
  CardPreview_Header_Title: '/{{totalCards}} Karten',
  CardStyle_Apply: 'Anwenden',
  CardStyle_Apply_toast: 'Dein Stil gilt jetzt für das ganze Deck',
  CardStyle_font: 'Schrift',
  CardStyle_font_alignment: 'Ausrichtung',
  CardStyle_font_fonts: 'Schriftarten',
  CardStyle_font_section_title: 'Schrift',
  CardStyle_font_textSize: 'Schriftgröße',
  CardStyle_presets: 'Vorlagen',
  CardStyle_reset_all_changes: 'Alle Änderungen zurücksetzen?',
  CardStyle_reset_toast: 'Kartenstil zurückgesetzt',
  CardStyle_sample: 'Welche <highlight>3 Arten von Gleichgewicht</highlight> gibt es in der Physik?',
  CardStyle_title: 'Kartenstil',
} satisfies TranslationOf<typeof English>
