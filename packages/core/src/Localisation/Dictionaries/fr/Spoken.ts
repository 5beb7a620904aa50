import type { TranslationOf } from '../../types'
import type { Spoken as English } from '../en/Spoken'

export const Spoken = {
  Spoken_AddZone: 'Ajouter une zone',
  Spoken_Back: 'Retour',
  Spoken_Clear: 'Effacer',
  Spoken_Day: 'Jour',
  Spoken_HidePassword: 'Masquer le mot de passe',
  Spoken_Larger: 'Plus grand',
  Spoken_Listen: 'Écouter',
  Spoken_Loading: 'Chargement',
  Spoken_Month: 'Mois',
  Spoken_Pause: 'Pause',
  Spoken_Picture: 'Image',
  Spoken_Play: 'Lecture',
  Spoken_Preview: 'Aperçu',
  Spoken_Progress: 'Progression',
  Spoken_Redo: 'Rétablir',
  Spoken_ShowPassword: 'Afficher le mot de passe',
  Spoken_Smaller: 'Plus petit',
  Spoken_TextCenter: 'Centré',
  Spoken_TextLeft: 'Aligné à gauche',
  Spoken_TextRight: 'Aligné à droite',
  Spoken_Year: 'Année',
  Spoken_Zone: 'Zone {{number}}',
  Spoken_ZoomIn: 'Zoom avant',
  Spoken_ZoomOut: 'Zoom arrière',
} satisfies TranslationOf<typeof English>
