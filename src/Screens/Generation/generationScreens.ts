export { AICardsGenerationScreen } from './AICardsGenerationScreen'
export { AIPromptCardsGenerationCompleteScreen } from './AIPromptCardsGenerationCompleteScreen'
