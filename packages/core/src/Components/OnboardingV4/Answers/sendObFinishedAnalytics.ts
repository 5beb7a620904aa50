import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { DateService } from '@core/Services/Dates/DateService'
import { useOnboardingV4Store } from './useOnboardingV4Store'

/** Reports the answers of the onboarding. */
export function sendObFinishedAnalytics() {
  const answers = useOnboardingV4Store.getState()
  const { examDate, isExamDateSkipped } = answers
  AppAnalytics.getInstance().logEvent('ob_finished', {
    version: 'v4',
    goal: answers.purpose,
    subject: answers.subject,
    subject_detail: answers.detailTopic,
    target_date:
      examDate && !isExamDateSkipped ? DateService.format('YYYY-MM-DD', new Date(examDate)) : undefined,
    notifications: answers.notificationsStatus ?? 'denied',
  })
}
