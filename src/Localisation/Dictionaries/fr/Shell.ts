import type { TranslationOf } from '@core/Localisation/types'
import type { Shell as English } from '../en/Shell'

export const Shell = {
  Common_Update: 'Mettre à jour',
  Errors_UpdateRequiredSubtitle:
    'Une nouvelle version de {{appName}} est disponible. Mets l’app à jour pour continuer.',
  Errors_UpdateRequiredTitle: 'Mise à jour nécessaire',
  Library_banner_subtitle: 'Explore les paquets de la communauté',
  Library_banner_title: 'Bibliothèque de paquets {{appName}}',
  LocalPushNotificationOneSubtitle: 'C’est parti ! Des paquets tout prêts t’attendent dans la bibliothèque.',
  LocalPushNotificationOneTitle: 'Tu cherches quelque chose de précis ? 🧐',
  LocalPushNotificationTwoSubtitle: 'Étudie tes cartes et continue à progresser',
  LocalPushNotificationTwoTitle: 'Chaque début est une aventure ! 🤩',
  NoConnection_title: 'Tu es hors ligne',
  ScreenTitles_Activity: 'Activité',
  ScreenTitles_AppIcon: 'Icône de l’app',
  ScreenTitles_Appearance: 'Apparence',
  ScreenTitles_DeckShareSettings: 'Partage',
  ScreenTitles_Decks: 'Accueil',
  ScreenTitles_Library: 'Bibliothèque',
  ScreenTitles_Settings: 'Réglages',
  ScreenTitles_WhatsNew: 'Nouveautés',
} satisfies TranslationOf<typeof English>
