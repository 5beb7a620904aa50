import type { GalleryPage } from '@core/Gallery/types'
import type { SpacedRepetitionDeck } from '@core/Models/Deck'
import { DeckCollaborationRole, DeckCollaborationState, DeckState } from '@core/Models/DeckEnums'
import type { DeckHierarchyRenderable } from '@core/Store/Decks/calculateHierarchyRenderables'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { DeckCell } from './DeckCell'
import { NESTING_STEP } from './NestingLines'

const press = () => {}

function createState(
  name: string,
  overrides: Partial<SpacedRepetitionDeck>,
  row: Partial<DeckHierarchyRenderable> = {},
) {
  const hierarchyRenderable: DeckHierarchyRenderable = {
    deck: buildDeck(overrides),
    nestingLevel: 0,
    hasChildren: false,
    isRecursivelyLastChild: true,
    rootDeckId: 1,
    collapseState: 'collapsed',
    ...row,
  }
  const render = () => (
    <DeckCell
      hierarchyRenderable={hierarchyRenderable}
      isLast={false}
      nestingStep={NESTING_STEP}
      isReorderModeEnabled={false}
      isDragging={false}
      isDropTarget={false}
      onPress={press}
      onExpandPress={press}
      onCollapsePress={press}
      onAddSubdeckPress={press}
      onMovePress={press}
      onArchivePress={press}
      onDeletePress={press}
    />
  )
  return { name, render }
}

const share = (state: DeckCollaborationState) => ({
  collaboration: { count: 1, role: DeckCollaborationRole.viewer, state },
})

export const page: GalleryPage = {
  title: 'Deck row',
  states: [
    createState('cards for today', {}, { hasChildren: true }),
    createState(
      'nested, with a long name',
      {
        name: 'Anatomy of the head and neck for the second state examination in human medicine',
      },
      { nestingLevel: 2 },
    ),
    createState('learnt for today', { learntTodayCount: 10 }),
    createState('empty', { totalCardsCount: 0, totalNotStudiedCount: 0, totalToReviewCount: 0 }),
    createState('being made', { state: DeckState.processing }),
    createState('could not be made', { state: DeckState.processingFailed }),
    createState('shared with the user', share(DeckCollaborationState.active)),
    createState('deleted by its owner', share(DeckCollaborationState.deleted)),
  ],
}
