import type { TranslationOf } from '../../types'
import type { Spoken as English } from '../en/Spoken'

export const Spoken = {
  Spoken_AddZone: 'Añadir una zona',
  Spoken_Back: 'Atrás',
  Spoken_Clear: 'Borrar',
  Spoken_Day: 'Día',
  Spoken_HidePassword: 'Ocultar contraseña',
  Spoken_Larger: 'Más grande',
  Spoken_Listen: 'Escuchar',
  Spoken_Loading: 'Cargando',
  Spoken_Month: 'Mes',
  Spoken_Pause: 'Pausar',
  Spoken_Picture: 'Imagen',
  Spoken_Play: 'Reproducir',
  Spoken_Preview: 'Vista previa',
  Spoken_Progress: 'Progreso',
  Spoken_Redo: 'Rehacer',
  Spoken_ShowPassword: 'Mostrar contraseña',
  Spoken_Smaller: 'Más pequeño',
  Spoken_TextCenter: 'Centrado',
  Spoken_TextLeft: 'Alineado a la izquierda',
  Spoken_TextRight: 'Alineado a la derecha',
  Spoken_Year: 'Año',
  Spoken_Zone: 'Zona {{number}}',
  Spoken_ZoomIn: 'Acercar',
  Spoken_ZoomOut: 'Alejar',
} satisfies TranslationOf<typeof English>
