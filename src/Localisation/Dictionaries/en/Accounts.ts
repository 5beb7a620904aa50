import type { Dictionary } from '@core/Localisation/types'

export const Accounts = {
  GetStartedBanner_cta: 'Sign in or Create account',
  GetStartedBanner_note: 'You are currently in a guest mode',
  GetStartedBanner_slide1: 'Share your decks with friends',
  GetStartedBanner_slide2: 'Sync your progress across all devices',
  GetStartedBanner_slide3: 'Track your learning progress and activity',
  GuestLimitBanner_body: 'Sign in or register now to continue creating and studying flashcards',
  GuestLimitBanner_title: 'Guest mode limit reached',
  RestoreUserCandidates_account: 'Account',
  RestoreUserCandidates_accountTitle: '{{methods}} account',
  RestoreUserCandidates_deckCount_one: '1 deck',
  RestoreUserCandidates_deckCount_other: '{{count}} decks',
  RestoreUserCandidates_description: "Choose the account you'd like to restore from.",
  RestoreUserCandidates_email: 'Email',
  RestoreUserCandidates_support: "I don't see my account",
  RestoreUserCandidates_title: 'We found your decks',
  RestoreUserEmpty_backHome: 'Back to home',
  RestoreUserEmpty_contactSupport: 'Contact support',
  RestoreUserEmpty_description:
    'Your decks are safely stored on our servers. Our support team will help you find them.',
  RestoreUserEmpty_title: "No matches found — but don't worry.",
  RestoreUserLoading_description: 'It may take upto 1 minute.',
  RestoreUserLoading_title: 'Finding your decks...',
  RestoreUserSupport_deckNamesLabel: 'Any deck names you remember? (optional)',
  RestoreUserSupport_deckNamesPlaceholder: 'e.g., Spanish Vocabulary',
  RestoreUserSupport_description:
    "Tell us a bit about the account you used, and we'll get back to you within 24 hours.",
  RestoreUserSupport_detailsLabel: 'Anything else that might help? (optional)',
  RestoreUserSupport_detailsPlaceholder: 'Approximate sign-up date, device, etc.',
  RestoreUserSupport_emailBody:
    "Hello Tavo Support Team,\n\nI couldn't find my decks after trying account restore. Could you please help locate the account or decks that match the information below?\n\nDeck names I remember:\n{{deckNames}}\n\nAdditional information that may help:\n{{details}}\n\nThank you.\n\n________________________________\n{{diagnosticBlock}}",
  RestoreUserSupport_emailDiagnosticBlock:
    'App version - {{appVersion}}\nUser ID - {{userId}}\nDevice - {{deviceModel}}; {{os}}; {{osVersion}}\n\n\n[inquiry id] {{encoded}}',
  RestoreUserSupport_emailNotProvided: 'Not provided',
  RestoreUserSupport_emailSubject: 'Request for Assistance Locating My Decks',
  RestoreUserSupport_info:
    "Don't worry — your decks aren't lost. We just need a little more info to locate them.",
  RestoreUserSupport_send: 'Send to support',
  RestoreUserSupport_title: "We'll help you find them",
  WelcomeBack_Body: 'So good to have you back! Your decks and progress are just where you left them.',
  WelcomeBack_CTA: 'Get started',
  WelcomeBack_Title_Name: 'Welcome back,\n{{name}}!',
  WelcomeBack_Title_No_Name: 'Welcome back!',
} as const satisfies Dictionary
