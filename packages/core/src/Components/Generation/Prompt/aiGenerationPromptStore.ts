import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { AIPromptCardFormat } from '@core/Models/AITemplate'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import type { AIPromptRequest } from '@core/Store/Notes/NotesAPI'
import { readNumber } from '@core/Utils/digits'
import { MAX_CARDS_AMOUNT } from '@rules/limits'
import { create } from 'zustand'
import { DEFAULT_LANGUAGE } from './languages'

const NUMBER_OF_EXAMPLES = 15

/** A random example topic, other than the excluded one. */
export function generatePrompt(excluded = '') {
  const prompts = Array.from({ length: NUMBER_OF_EXAMPLES }, (_, index) =>
    CoreI18n.t(`AICardsGeneration_AIPromptExample_${index + 1}` as CorePlainKey),
  ).filter(prompt => prompt !== excluded)
  return prompts[Math.floor(Math.random() * prompts.length)] ?? ''
}

/** An empty field means one card. */
export const parseCardAmount = (text: string) => (text === '' ? 1 : readNumber(text))

const INITIAL_STATE = {
  prompt: '',
  cardFormat: AIPromptCardFormat.Definition as AIPromptCardFormat,
  /** The digits as typed. */
  cardsAmount: '40',
  frontSideLanguage: DEFAULT_LANGUAGE,
  backSideLanguage: DEFAULT_LANGUAGE,
}
type AIGenerationPrompt = typeof INITIAL_STATE

/** The topic and its settings. The results screen uses them again when the user asks for more cards. */
export const useAIGenerationPromptStore = create<AIGenerationPrompt>(() => INITIAL_STATE)

export const changePrompt = (changes: Partial<AIGenerationPrompt>) =>
  useAIGenerationPromptStore.setState(changes)
export const resetPrompt = () => useAIGenerationPromptStore.setState(INITIAL_STATE)

export function takeExamplePrompt() {
  AppAnalytics.getInstance().logEvent('ai_gen_with_prompt_use_example_prompt')
  changePrompt({ prompt: generatePrompt(useAIGenerationPromptStore.getState().prompt) })
}

export const checkCanGenerate = ({ prompt, cardsAmount }: AIGenerationPrompt) =>
  prompt.trim() !== '' && parseCardAmount(cardsAmount) <= MAX_CARDS_AMOUNT

export function getPromptRequest(): Omit<AIPromptRequest, 'deckId' | 'folderId'> {
  const { prompt, cardFormat, cardsAmount, frontSideLanguage, backSideLanguage } =
    useAIGenerationPromptStore.getState()
  const isTranslation = cardFormat === AIPromptCardFormat.Translation
  return {
    prompt,
    cardFormat,
    cardsAmount: Math.max(1, parseCardAmount(cardsAmount)),
    ...(isTranslation && { translationFrom: frontSideLanguage, translationTo: backSideLanguage }),
  }
}
