import type { TranslationOf } from '@core/Localisation/types'
import type { Onboarding as English } from '../en/Onboarding'

export const Onboarding = {
  NestedDeckTutorialHeader_LearnMore: 'Mehr erfahren',
  NestedDeckTutorialHeader_Title: 'Ordne deinen Lernstoff mit Unterdecks',
  NestedDeckTutorialScreenSubtitle_1:
    'Du kannst Decks ineinanderlegen. So behältst du den Überblick über deinen Stoff.',
  NestedDeckTutorialScreenSubtitle_2:
    'Mit dem Hauptdeck lernst du auch alle Unterdecks. Geh sie einzeln durch oder alle auf einmal.',
  NestedDeckTutorialScreenTitle_1: 'Ordne Lernkarten, wie es dir gefällt',
  NestedDeckTutorialScreenTitle_2: 'Leg Decks zusammen und lerne alles auf einmal',
  NestedDeckTutorialScreenTitle_3: 'Probier es gleich aus!',
  OnboardingV4_Notification_allowButton: 'Mitteilungen erlauben',
  OnboardingV4_Notification_laterButton: 'Vielleicht später',
  OnboardingV4_Notification_pushBody: 'Heute 12 Karten. Leg gleich los',
  OnboardingV4_Notification_pushTitle: '🔥 Noch 3 Tage. Bereit?',
  OnboardingV4_Notification_subtitle: 'Wir stupsen dich\nzur richtigen Zeit an',
  OnboardingV4_Notification_title: 'Eins noch',
} satisfies TranslationOf<typeof English>
