import type { TranslationOf } from '../../types'
import type { CardStyle as English } from '../en/CardStyle'

export const CardStyle = {
  CardPreview_Content_ToSee_BackSide: 'Toque no cartão para ver o verso',
  CardPreview_Content_ToSee_FrontSide: 'Toque no cartão para ver a frente',
  CardPreview_Header_Title: '/{{totalCards}} cartões',
  CardStyle_Apply: 'Aplicar',
  CardStyle_Apply_toast: 'Estilo aplicado à coleção',
  CardStyle_font: 'Fonte',
  CardStyle_font_alignment: 'Alinhamento',
  CardStyle_font_fonts: 'Fontes',
  CardStyle_font_section_title: 'Fonte',
  CardStyle_font_textSize: 'Tamanho do texto',
  CardStyle_presets: 'Estilos',
  CardStyle_reset_all_changes: 'Desfazer todas as alterações?',
  CardStyle_reset_toast: 'Estilo redefinido',
  CardStyle_sample: 'Quais são os <highlight>3 tipos de equilíbrio</highlight> na física?',
  CardStyle_title: 'Estilo dos cartões',
} satisfies TranslationOf<typeof English>
