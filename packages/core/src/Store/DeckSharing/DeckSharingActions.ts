import type { DeckCollaborator, DeckId } from '@core/Models/Deck'
import type { AnySharedDeckExampleCard, AnySharedDeckExampleNote, SharedDeck } from '@core/Models/SharedDeck'
import type { OnError, OnResult } from '@core/Store/Utils/Completion'
import { createAction } from '@reduxjs/toolkit'

export const loadSharedDeckAction = createAction<{ token: string; onComplete: OnResult<SharedDeck> }>(
  'decks/loadSharedDeck',
)
type Page<Item> = { token: string; offset: number; limit: number; onComplete: OnResult<Item[]> }
export const loadSharedDeckExampleNotesAction = createAction<Page<AnySharedDeckExampleNote>>(
  'decks/loadSharedDeckExampleNotes',
)
export const loadSharedDeckExampleCardsAction = createAction<Page<AnySharedDeckExampleCard>>(
  'decks/loadSharedDeckExampleCards',
)
/** Joins the deck of a sharing link. The callback gets the deck's id. */
export const addSharedDeckAction = createAction<{ token: string; onComplete: OnResult<DeckId | undefined> }>(
  'decks/addSharedDeck',
)
export const removeSharedDeckAction = createAction<{ deckId: DeckId; onComplete: OnError }>(
  'decks/removeSharedDeck',
)
export const getCollaboratorsAction = createAction<{ deckId: DeckId; onComplete: OnError }>(
  'decks/getCollaborators',
)
export const updateCollaboratorRoleAction = createAction<{
  deckId: DeckId
  collaboratorId: DeckCollaborator['id']
  role: DeckCollaborator['role']
  onComplete: OnError
}>('decks/updateCollaboratorRole')
export const removeCollaboratorAction = createAction<{
  deckId: DeckId
  collaboratorId: DeckCollaborator['id']
  onComplete: OnError
}>('decks/removeCollaborator')

export const removeSharedDeckSucceededAction = createAction<DeckId>('decks/removeSharedDeckSucceeded')
export const getCollaboratorsSucceededAction = createAction<{
  deckId: DeckId
  collaborators: DeckCollaborator[]
}>('decks/getCollaboratorsSucceeded')
export const updateCollaboratorRoleSucceededAction = createAction<{
  deckId: DeckId
  collaborator: DeckCollaborator
}>('decks/updateCollaboratorRoleSucceeded')
export const removeCollaboratorSucceededAction = createAction<{
  deckId: DeckId
  collaboratorId: DeckCollaborator['id']
}>('decks/removeCollaboratorSucceeded')
export const loadSharedDeckSucceededAction = createAction('decks/loadSharedDeckSucceeded')
export const loadSharedDeckFailedAction = createAction('decks/loadSharedDeckFailed')
export const loadSharedDeckExampleNotesSucceededAction = createAction(
  'decks/loadSharedDeckExampleNotesSucceeded',
)
export const loadSharedDeckExampleNotesFailedAction = createAction('decks/loadSharedDeckExampleNotesFailed')
export const loadSharedDeckExampleCardsSucceededAction = createAction(
  'decks/loadSharedDeckExampleCardsSucceeded',
)
export const loadSharedDeckExampleCardsFailedAction = createAction('decks/loadSharedDeckExampleCardsFailed')
export const addSharedDeckSucceededAction = createAction('decks/addSharedDeckSucceeded')
export const addSharedDeckFailedAction = createAction('decks/addSharedDeckFailed')
export const removeSharedDeckFailedAction = createAction('decks/removeSharedDeckFailed')

type Collaborator = { deckId: DeckId; collaboratorId: DeckCollaborator['id'] }
export const getCollaboratorsFailedAction = createAction<{ deckId: DeckId }>('decks/getCollaboratorsFailed')
export const updateCollaboratorRoleFailedAction = createAction<Collaborator>(
  'decks/updateCollaboratorRoleFailed',
)
export const removeCollaboratorFailedAction = createAction<Collaborator>('decks/removeCollaboratorFailed')
