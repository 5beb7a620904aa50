import type { TranslationOf } from '../../types'
import type { Spoken as English } from '../en/Spoken'

export const Spoken = {
  Spoken_AddZone: 'Bereich hinzufügen',
  Spoken_Back: 'Zurück',
  Spoken_Clear: 'Leeren',
  Spoken_Day: 'Tag',
  Spoken_HidePassword: 'Passwort verbergen',
  Spoken_Larger: 'Größer',
  Spoken_Listen: 'Anhören',
  Spoken_Loading: 'Wird geladen',
  Spoken_Month: 'Monat',
  Spoken_Pause: 'Pause',
  Spoken_Picture: 'Bild',
  Spoken_Play: 'Abspielen',
  Spoken_Preview: 'Vorschau',
  Spoken_Progress: 'Fortschritt',
  Spoken_Redo: 'Wiederholen',
  Spoken_ShowPassword: 'Passwort anzeigen',
  Spoken_Smaller: 'Kleiner',
  Spoken_TextCenter: 'Zentriert',
  Spoken_TextLeft: 'Linksbündig',
  Spoken_TextRight: 'Rechtsbündig',
  Spoken_Year: 'Jahr',
  Spoken_Zone: 'Bereich {{number}}',
  Spoken_ZoomIn: 'Vergrößern',
  Spoken_ZoomOut: 'Verkleinern',
} satisfies TranslationOf<typeof English>
