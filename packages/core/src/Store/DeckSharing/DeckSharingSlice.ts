import type { DeckCollaborator, DeckId } from '@core/Models/Deck'
import { createReducer, original } from '@reduxjs/toolkit'
import { keepEqual } from '../Utils/keepEqual'
import {
  getCollaboratorsSucceededAction,
  removeCollaboratorSucceededAction,
  updateCollaboratorRoleSucceededAction,
} from './DeckSharingActions'

type DeckSharingState = { collaboratorsMap: Record<DeckId, DeckCollaborator[]> }

export const deckSharingReducer = createReducer<DeckSharingState>({ collaboratorsMap: {} }, builder => {
  builder
    .addCase(getCollaboratorsSucceededAction, ({ collaboratorsMap }, { payload }) => {
      collaboratorsMap[payload.deckId] = keepEqual(
        original(collaboratorsMap)?.[payload.deckId],
        payload.collaborators,
      )
    })
    .addCase(updateCollaboratorRoleSucceededAction, ({ collaboratorsMap }, { payload }) => {
      const { deckId, collaborator } = payload
      const collaborators = collaboratorsMap[deckId] ?? []
      collaboratorsMap[deckId] = collaborators.map(old => (old.id === collaborator.id ? collaborator : old))
    })
    .addCase(removeCollaboratorSucceededAction, ({ collaboratorsMap }, { payload }) => {
      const { deckId, collaboratorId } = payload
      const collaborators = collaboratorsMap[deckId] ?? []
      collaboratorsMap[deckId] = collaborators.filter(({ id }) => id !== collaboratorId)
    })
})
