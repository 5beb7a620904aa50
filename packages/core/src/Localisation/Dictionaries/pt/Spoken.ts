import type { TranslationOf } from '../../types'
import type { Spoken as English } from '../en/Spoken'

export const Spoken = {
  Spoken_AddZone: 'Adicionar uma área',
  Spoken_Back: 'Voltar',
  Spoken_Clear: 'Limpar',
  Spoken_Day: 'Dia',
  Spoken_HidePassword: 'Ocultar senha',
  Spoken_Larger: 'Maior',
  Spoken_Listen: 'Ouvir',
  Spoken_Loading: 'Carregando',
  Spoken_Month: 'Mês',
  Spoken_Pause: 'Pausar',
  Spoken_Picture: 'Imagem',
  Spoken_Play: 'Reproduzir',
  Spoken_Preview: 'Pré-visualizar',
  Spoken_Progress: 'Progresso',
  Spoken_Redo: 'Refazer',
  Spoken_ShowPassword: 'Mostrar senha',
  Spoken_Smaller: 'Menor',
  Spoken_TextCenter: 'Centralizado',
  Spoken_TextLeft: 'Alinhado à esquerda',
  Spoken_TextRight: 'Alinhado à direita',
  Spoken_Year: 'Ano',
  Spoken_Zone: 'Área {{number}}',
  Spoken_ZoomIn: 'Aumentar zoom',
  Spoken_ZoomOut: 'Diminuir zoom',
} satisfies TranslationOf<typeof English>
