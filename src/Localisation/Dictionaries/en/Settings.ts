import type { Dictionary } from '@core/Localisation/types'

export const Settings = {
  AppIcon_Condition_Streak: 'Unlocks with a {{streak}}-day learning streak',
  AppIcon_default: 'Default',
  AppIcon_white: 'White',
  Communities_Follow_us: 'Follow us',
  DeckSettings_Advanced_settings: 'Advanced settings',
  DeckSettings_Algorithm_settings: 'Algorithm settings',
  DeckSettings_OfflineLearning_AlgorithmInfo:
    'Offline learning is only available for spaced repetition learning algorithms.',
  DeckSettings_OfflineLearning_CardsLimit:
    'Offline learning allows you to download up to 200 cards for a day and study them without internet while you are commuting.',
  HelpCenter_featured_guides_title: 'FEATURED GUIDES',
  Settings_appIcon: 'App icon',
  Settings_appInfo_copy: 'Copy',
  Settings_appearance: 'Appearance',
  Settings_change_language_header: 'Languages',
  Settings_deleteAccount_guest_actionSheet_title:
    'This will permanently delete your data. Are you sure you want to continue?',
  Settings_deleteAccount_guest_button_title: 'Delete data',
  Settings_general: 'GENERAL',
  Settings_hapticFeedback: 'Haptic feedback',
  Settings_help_center_contact_us_title: 'Contact support',
  Settings_help_center_cta: 'Help center',
  Settings_help_center_description: 'Learn how to start with the app, ask questions or leave your feedback',
  Settings_help_center_support_guide_title: 'Help & support guide',
  Settings_help_center_title: 'Help center',
  Settings_language: 'Language',
  Settings_manageAccount: 'Manage account',
  Settings_offline: 'Offline settings',
  Settings_offline_alertClearCache_body:
    'You are about to clear the cache. This will delete all downloaded media files and cards from your device.',
  Settings_offline_alertClearCache_title: 'Confirm cache clearing',
  Settings_offline_clearCache: 'Clear cache',
  Settings_offline_downloadOnWiFi: 'Download only on Wi-Fi',
  Settings_offline_totalCache: 'Total cache: {{value}}',
  Settings_other: 'OTHER',
  Settings_privacyPolicy: 'Privacy policy',
  Settings_rateUs: 'Rate us',
  Settings_reminders: 'Reminders',
  Settings_reminders_alert_subtitle:
    'To receive learning reminders, please enable notifications in the device settings',
  Settings_reminders_alert_title: 'Allow notifications',
  Settings_reminders_subtitle: 'Receive notifications to study cards',
  Settings_termsOfUse: 'Terms of use',
  Settings_whatsNew: "What's new",
  WebPromoBanner_Text: 'Create and study cards much faster on web',
} as const satisfies Dictionary
