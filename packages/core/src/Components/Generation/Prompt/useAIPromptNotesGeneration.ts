import type { DeckId } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { aiPromptBulkCreateNoteAction } from '@core/Store/Notes/NotesActions'
import type { AIPromptRequest } from '@core/Store/Notes/NotesAPI'
import { useRequest } from '@core/Store/Utils/useRequest'
import { useRef } from 'react'
import { getPromptRequest } from './aiGenerationPromptStore'

type Target = Pick<AIPromptRequest, 'deckId' | 'folderId'>

/** Has cards made for the topic as it stands. `initialGenerationNumber` counts the requests of one visit. */
export function useAIPromptNotesGeneration({ initialGenerationNumber }: { initialGenerationNumber: number }) {
  const [createNotes, isGenerating] = useRequest(aiPromptBulkCreateNoteAction)
  const generationNumber = useRef(initialGenerationNumber)

  const generateAIPromptNotes = (
    target: Target,
    onSuccess?: (deck: { deckId: DeckId; deckName: string }) => void,
  ) => {
    const request = getPromptRequest()
    createNotes(
      { ...target, ...request },
      {
        onSuccess(deck) {
          onSuccess?.(deck)
          // Without the prompt: what people learn is theirs.
          AppAnalytics.getInstance().logEvent('ai_gen_with_prompt_generate', {
            card_format: request.cardFormat,
            translation_from: request.translationFrom,
            translation_to: request.translationTo,
            generation_number: generationNumber.current++,
          })
        },
      },
    )
  }
  return { generateAIPromptNotes, isGenerating }
}
