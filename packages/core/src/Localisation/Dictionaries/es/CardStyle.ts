import type { TranslationOf } from '../../types'
import type { CardStyle as English } from '../en/CardStyle'

export const CardStyle = {
  CardPreview_Content_ToSee_BackSide: 'Toca la tarjeta para ver el reverso',
  CardPreview_Content_ToSee_FrontSide: 'Toca la tarjeta para ver el anverso',
  CardPreview_Header_Title: '/{{totalCards}} tarjetas',
  CardStyle_Apply: 'Aplicar',
  CardStyle_Apply_toast: 'Estilo aplicado al mazo',
  CardStyle_font: 'Fuente',
  CardStyle_font_alignment: 'Alineación',
  CardStyle_font_fonts: 'Fuentes',
  CardStyle_font_section_title: 'Fuente',
  CardStyle_font_textSize: 'Tamaño del texto',
  CardStyle_presets: 'Estilos',
  CardStyle_reset_all_changes: '¿Restablecer todos los cambios?',
  CardStyle_reset_toast: 'Estilo restablecido',
  CardStyle_sample: '¿Cuáles son los <highlight>3 tipos de equilibrio</highlight> en física?',
  CardStyle_title: 'Estilo de las tarjetas',
} satisfies TranslationOf<typeof English>
