export { LearningScreen } from './Learning/LearningScreen'
export { LearningCompleteScreen } from './LearningComplete/LearningCompleteScreen'
export { LearningTutorialScreen } from './LearningTutorial/LearningTutorialScreen'
