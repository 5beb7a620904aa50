import type { Dictionary } from '@core/Localisation/types'

export const Onboarding = {
  NestedDeckTutorialHeader_LearnMore: 'Learn more',
  NestedDeckTutorialHeader_Title: 'Use subdecks to structure learning material',
  NestedDeckTutorialScreenSubtitle_1:
    'You can group decks into one another. This will help you structure materials.',
  NestedDeckTutorialScreenSubtitle_2:
    'When you learn the main deck, you learn the subdecks. Study decks one by one or all at once.',
  NestedDeckTutorialScreenTitle_1: 'Arrange flashcards the way you like',
  NestedDeckTutorialScreenTitle_2: 'Group decks to learn everything at once',
  NestedDeckTutorialScreenTitle_3: 'Try to group decks right now!',
  OnboardingV4_Notification_allowButton: 'Allow Notifications',
  OnboardingV4_Notification_laterButton: 'Maybe Later',
  OnboardingV4_Notification_pushBody: '12 cards today. Start now',
  OnboardingV4_Notification_pushTitle: '🔥 3 days left. Ready?',
  OnboardingV4_Notification_subtitle: "We'll nudge you\nat the right time",
  OnboardingV4_Notification_title: 'One last thing',
} as const satisfies Dictionary
