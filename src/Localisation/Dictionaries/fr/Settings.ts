import type { TranslationOf } from '@core/Localisation/types'
import type { Settings as English } from '../en/Settings'

export const Settings = {
  AppIcon_Condition_Streak: 'Se débloque avec une série de {{streak}} jours',
  AppIcon_default: 'Par défaut',
  AppIcon_white: 'Blanc',
  Communities_Follow_us: 'Suis-nous',
  DeckSettings_Advanced_settings: 'Réglages avancés',
  DeckSettings_Algorithm_settings: 'Réglages de l’algorithme',
  DeckSettings_OfflineLearning_AlgorithmInfo:
    'L’étude hors ligne ne fonctionne qu’avec les algorithmes de répétition espacée.',
  DeckSettings_OfflineLearning_CardsLimit:
    'Avec l’étude hors ligne, tu peux télécharger jusqu’à 200 cartes par jour et les étudier sans internet, par exemple dans les transports.',
  HelpCenter_featured_guides_title: 'GUIDES À LA UNE',
  Settings_appIcon: 'Icône de l’app',
  Settings_appInfo_copy: 'Copier',
  Settings_appearance: 'Apparence',
  Settings_change_language_header: 'Langues',
  Settings_deleteAccount_guest_actionSheet_title:
    'Tes données seront supprimées définitivement. Tu veux vraiment continuer ?',
  Settings_deleteAccount_guest_button_title: 'Supprimer les données',
  Settings_general: 'GÉNÉRAL',
  Settings_hapticFeedback: 'Retour haptique',
  Settings_help_center_contact_us_title: 'Contacter l’assistance',
  Settings_help_center_cta: 'Centre d’aide',
  Settings_help_center_description: 'Découvre l’app, pose tes questions ou donne ton avis',
  Settings_help_center_support_guide_title: 'Guide d’aide',
  Settings_help_center_title: 'Centre d’aide',
  Settings_language: 'Langue',
  Settings_manageAccount: 'Gérer le compte',
  Settings_offline: 'Mode hors ligne',
  Settings_offline_alertClearCache_body:
    'Toutes les cartes et tous les fichiers multimédias téléchargés seront supprimés de ton appareil.',
  Settings_offline_alertClearCache_title: 'Vider le cache ?',
  Settings_offline_clearCache: 'Vider le cache',
  Settings_offline_downloadOnWiFi: 'Télécharger en Wi-Fi uniquement',
  Settings_offline_totalCache: 'Cache total : {{value}}',
  Settings_other: 'AUTRES',
  Settings_privacyPolicy: 'Politique de confidentialité',
  Settings_rateUs: 'Noter l’app',
  Settings_reminders: 'Rappels',
  Settings_reminders_alert_subtitle:
    'Pour recevoir des rappels d’étude, active les notifications dans les réglages de ton appareil',
  Settings_reminders_alert_title: 'Autorise les notifications',
  Settings_reminders_subtitle: 'Reçois des rappels pour étudier tes cartes',
  Settings_termsOfUse: 'Conditions d’utilisation',
  Settings_whatsNew: 'Nouveautés',
  WebPromoBanner_Text: 'Crée et étudie tes cartes bien plus vite sur le web',
} satisfies TranslationOf<typeof English>
