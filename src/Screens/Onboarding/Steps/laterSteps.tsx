import { ScreenErrorBoundary } from '../ScreenErrorBoundary'
import { LoadingScreen as LoadingStep } from './LoadingScreen'

export { CompletionScreen } from './CompletionScreen'
export { DetailSubjectScreen } from './DetailSubjectScreen'
export { Diff1Screen } from './Diff1Screen'
export { Diff2Screen } from './Diff2Screen'
export { Diff3Screen } from './Diff3Screen'
export { ExamDateScreen } from './ExamDateScreen'
export { NotificationScreen } from './NotificationScreen'
export { PurposeScreen } from './PurposeScreen'
export { SubjectScreen } from './SubjectScreen'

export const LoadingScreen = () => (
  <ScreenErrorBoundary name="Loading">
    <LoadingStep />
  </ScreenErrorBoundary>
)
