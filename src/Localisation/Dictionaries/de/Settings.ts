import type { TranslationOf } from '@core/Localisation/types'
import type { Settings as English } from '../en/Settings'

export const Settings = {
  AppIcon_Condition_Streak: 'Ab einem Streak von {{streak}} Tagen',
  AppIcon_default: 'Standard',
  AppIcon_white: 'Weiß',
  Communities_Follow_us: 'Folge uns',
  DeckSettings_Advanced_settings: 'Erweiterte Einstellungen',
  DeckSettings_Algorithm_settings: 'Algorithmus-Einstellungen',
  DeckSettings_OfflineLearning_AlgorithmInfo:
    'Offline lernen geht nur mit Algorithmen, die auf regelmäßiger Wiederholung beruhen.',
  DeckSettings_OfflineLearning_CardsLimit:
    'Lade bis zu 200 Karten für einen Tag herunter und lerne unterwegs ganz ohne Internet.',
  HelpCenter_featured_guides_title: 'BELIEBTE ANLEITUNGEN',
  Settings_appIcon: 'App-Symbol',
  Settings_appInfo_copy: 'Kopieren',
  Settings_appearance: 'Darstellung',
  Settings_change_language_header: 'Sprachen',
  Settings_deleteAccount_guest_actionSheet_title:
    'Deine Daten werden endgültig gelöscht. Willst du wirklich fortfahren?',
  Settings_deleteAccount_guest_button_title: 'Daten löschen',
  Settings_general: 'ALLGEMEIN',
  Settings_hapticFeedback: 'Haptisches Feedback',
  Settings_help_center_contact_us_title: 'Support kontaktieren',
  Settings_help_center_cta: 'Hilfe',
  Settings_help_center_description: 'Finde dich in der App zurecht, stell Fragen oder gib uns Feedback',
  Settings_help_center_support_guide_title: 'Hilfe und Anleitungen',
  Settings_help_center_title: 'Hilfe',
  Settings_language: 'Sprache',
  Settings_manageAccount: 'Konto verwalten',
  Settings_offline: 'Offline-Einstellungen',
  Settings_offline_alertClearCache_body:
    'Alle heruntergeladenen Medien und Karten werden von deinem Gerät gelöscht.',
  Settings_offline_alertClearCache_title: 'Cache leeren?',
  Settings_offline_clearCache: 'Cache leeren',
  Settings_offline_downloadOnWiFi: 'Nur im WLAN herunterladen',
  Settings_offline_totalCache: 'Cache insgesamt: {{value}}',
  Settings_other: 'WEITERES',
  Settings_privacyPolicy: 'Datenschutzerklärung',
  Settings_rateUs: 'App bewerten',
  Settings_reminders: 'Erinnerungen',
  Settings_reminders_alert_subtitle:
    'Um Lernerinnerungen zu bekommen, schalte Mitteilungen in den Geräteeinstellungen ein',
  Settings_reminders_alert_title: 'Mitteilungen erlauben',
  Settings_reminders_subtitle: 'Lass dich ans Lernen erinnern',
  Settings_termsOfUse: 'Nutzungsbedingungen',
  Settings_whatsNew: 'Neuigkeiten',
  WebPromoBanner_Text: 'Im Web erstellst und lernst du Karten viel schneller',
} satisfies TranslationOf<typeof English>
