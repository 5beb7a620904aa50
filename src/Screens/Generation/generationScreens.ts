export { AICardsGenerationScreen } from './AICardsGenerationScreen'
export { AIPromptCardsGenerationCompleteScreen } from './AIPromptCardsGenerationCompleteScreen'
export { PDFAutoGeneratePreviewScreen } from './PDFAutoGeneratePreviewScreen'
export { PDFPageSelectionScreen } from './PDFPageSelectionScreen'
