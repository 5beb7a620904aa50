/** The names of the routes, in the order of the steps. */
export const OnboardingV4NavigatorScreen = {
  Start: 'OnboardingV4Start',
  Intro2: 'OnboardingV4Intro2',
  Purpose: 'OnboardingV4Purpose',
  Subject: 'OnboardingV4Subject',
  DetailSubject: 'OnboardingV4DetailSubject',
  Loading: 'OnboardingV4Loading',
  Diff1: 'OnboardingV4Diff1',
  ExamDate: 'OnboardingV4ExamDate',
  Diff2: 'OnboardingV4Diff2',
  Diff3: 'OnboardingV4Diff3',
  Completion: 'OnboardingV4Completion',
  Notification: 'OnboardingV4Notification',
} as const
export type OnboardingV4Route = (typeof OnboardingV4NavigatorScreen)[keyof typeof OnboardingV4NavigatorScreen]

export type OnboardingV4Params = { [Route in OnboardingV4Route]: undefined }
