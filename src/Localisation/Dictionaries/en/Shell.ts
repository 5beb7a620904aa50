import type { Dictionary } from '@core/Localisation/types'

export const Shell = {
  Common_Update: 'Update',
  Errors_UpdateRequiredSubtitle: 'A new version of {{appName}} released. Please, update the app.',
  Errors_UpdateRequiredTitle: 'Update is required',
  Library_banner_subtitle: 'Explore decks shared by community',
  Library_banner_title: '{{appName}} decks library',
  LocalPushNotificationOneSubtitle: "Let's get started! Use the library with suitable pre-made decks.",
  LocalPushNotificationOneTitle: 'Searching for something specific? 🧐',
  LocalPushNotificationTwoSubtitle: 'Study cards to upgrade your skills',
  LocalPushNotificationTwoTitle: 'Every new beginning is exciting! 🤩',
  NoConnection_title: 'You are offline',
  ScreenTitles_Activity: 'Activity',
  ScreenTitles_AppIcon: 'App icon',
  ScreenTitles_Appearance: 'Appearance',
  ScreenTitles_DeckShareSettings: 'Sharing settings',
  ScreenTitles_Decks: 'Home',
  ScreenTitles_Library: 'Library',
  ScreenTitles_Settings: 'Settings',
  ScreenTitles_WhatsNew: "What's new",
} as const satisfies Dictionary
