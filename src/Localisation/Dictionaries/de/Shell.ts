import type { TranslationOf } from '@core/Localisation/types'
import type { Shell as English } from '../en/Shell'

export const Shell = {
  Common_Update: 'Aktualisieren',
  Errors_UpdateRequiredSubtitle:
    'Es gibt eine neue Version von {{appName}}. Aktualisiere die App, um weiterzumachen.',
  Errors_UpdateRequiredTitle: 'Update erforderlich',
  Library_banner_subtitle: 'Entdecke Decks aus der Community',
  Library_banner_title: '{{appName}}-Bibliothek',
  LocalPushNotificationOneSubtitle: 'Leg gleich los! In der Bibliothek warten fertige Decks auf dich.',
  LocalPushNotificationOneTitle: 'Suchst du etwas Bestimmtes? 🧐',
  LocalPushNotificationTwoSubtitle: 'Lern ein paar Karten und werde noch besser',
  LocalPushNotificationTwoTitle: 'Jeder Anfang ist aufregend! 🤩',
  NoConnection_title: 'Du bist offline',
  ScreenTitles_Activity: 'Aktivität',
  ScreenTitles_AppIcon: 'App-Symbol',
  ScreenTitles_Appearance: 'Darstellung',
  ScreenTitles_DeckShareSettings: 'Freigabe',
  ScreenTitles_Decks: 'Start',
  ScreenTitles_Library: 'Bibliothek',
  ScreenTitles_Settings: 'Einstellungen',
  ScreenTitles_WhatsNew: 'Neuigkeiten',
} satisfies TranslationOf<typeof English>
