import { AIGenerationBulletin, type AIGenerationEntry } from '@app/Screens/Generation/AIGenerationBulletin'
import { useImportRoutes } from '@app/Screens/Import/useImportRoutes'
import {
  CreateNewBulletinsHub,
  type CreateNewHandle,
} from '@core/Components/DeckList/CreateNew/CreateNewBulletinsHub'
import { MoveDeckBulletin } from '@core/Components/Decks/MoveDeckBulletin/MoveDeckBulletin'
import { MoveToFolderBulletin } from '@core/Components/Decks/MoveToFolderBulletin/MoveToFolderBulletin'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import type { Deck, DeckId, FolderId } from '@core/Models/Deck'
import { type RefObject, useRef } from 'react'
import type { View } from 'react-native'
import { NestedDeckTutorialButton } from './NestedDeckTutorial/NestedDeckTutorialButton'

type Options = {
  /** Where the user creates decks, for analytics. */
  location: 'main_screen' | 'folder'
  /** The button that opens the list of things to create. */
  anchorRef?: RefObject<View | null>
  openDeck: (deckId: DeckId) => void
  onDecksMoved?: () => void
}

/** The sheets for creating and moving decks in a list. The screen must render `sheets`. */
export function useDeckSheets({ location, anchorRef, openDeck, onDecksMoved }: Options) {
  const createNewRef = useRef<CreateNewHandle>(null)
  const generationRef = useRef<PresentableHandle<AIGenerationEntry>>(null)
  const moveDeckRef = useRef<PresentableHandle<Deck>>(null)
  const moveToFolderRef = useRef<PresentableHandle<FolderId>>(null)
  const getImportRoutes = useImportRoutes()

  const sheets = (
    <>
      <CreateNewBulletinsHub
        ref={createNewRef}
        location={location}
        anchorRef={anchorRef}
        onDeckCreated={({ id }) => openDeck(id)}
        onGenerateWithAIPress={folderId => generationRef.current?.show({ folderId, from: 'deck_creation' })}
        getImportRoutes={folderId => getImportRoutes({ folderId })}
        onMoveToFolderPress={folderId => moveToFolderRef.current?.show(folderId)}
      />
      <AIGenerationBulletin ref={generationRef} />
      <MoveDeckBulletin
        ref={moveDeckRef}
        infoButton={<NestedDeckTutorialButton />}
        onMoveDeckSuccess={onDecksMoved}
      />
      <MoveToFolderBulletin ref={moveToFolderRef} onMoveDecksSuccess={onDecksMoved} />
    </>
  )
  return { createNewRef, generationRef, moveDeckRef, getImportRoutes, sheets }
}
