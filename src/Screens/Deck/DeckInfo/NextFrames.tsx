import { StudyCard } from '@core/Components/Learning/StudyCard'
import { useLearningStore } from '@core/Components/Learning/useLearningStore'
import { FieldAhead } from '@core/Components/NoteEditor/FieldRow/FieldRow'
import type { Deck } from '@core/Models/Deck'
import { useDeckTemplates } from '@core/Store/Decks/hooks/useDeckTemplates'
import { checkDeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'

/** Loads the first card and the fields of a new one while the user looks at their deck. */
export default function NextFrames({ deck }: { deck: Deck }) {
  const next = useLearningStore.use.nextCard()
  const [template] = useDeckTemplates(deck.templatesIds)
  return (
    <>
      {next?.deckId === deck.id && <StudyCard deck={deck} data={next.data} isAhead />}
      {checkDeckPermission(deck, 'add_note') &&
        template?.fields.map(field => <FieldAhead key={field.id} field={field} />)}
    </>
  )
}
