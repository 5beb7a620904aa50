export { default as LearningCompleteScreen } from './LearningCompleteScreen'
export { default as LearningScreen } from './LearningScreen'
export { default as LearningTutorialScreen } from './LearningTutorialScreen'
