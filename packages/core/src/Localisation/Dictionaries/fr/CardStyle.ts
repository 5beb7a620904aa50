import type { TranslationOf } from '../../types'
import type { CardStyle as English } from '../en/CardStyle'

export const CardStyle = {
  CardPreview_Content_ToSee_BackSide: 'Touche la carte pour voir le verso',
  CardPreview_Content_ToSee_FrontSide: 'Touche la carte pour voir le recto',
  CardPreview_Header_Title: '/{{totalCards}} cartes',
  CardStyle_Apply: 'Appliquer',
  CardStyle_Apply_toast: 'Style appliqué au paquet',
  CardStyle_font: 'Police',
  CardStyle_font_alignment: 'Alignement',
  CardStyle_font_fonts: 'Polices',
  CardStyle_font_section_title: 'Police',
  CardStyle_font_textSize: 'Taille du texte',
  CardStyle_presets: 'Styles',
  CardStyle_reset_all_changes: 'Annuler toutes les modifications ?',
  CardStyle_reset_toast: 'Style réinitialisé',
  CardStyle_sample: 'Quels sont les <highlight>3 types d’équilibre</highlight> en physique ?',
  CardStyle_title: 'Style des cartes',
} satisfies TranslationOf<typeof English>
