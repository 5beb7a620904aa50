import { DeckDownloadIndicator } from '@core/Components/Offline/DownloadIndicator/DeckDownloadIndicator'
import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { MinusIcon, PlusIcon, SharedIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { Deck, DeckId } from '@core/Models/Deck'
import { MotionView } from '@core/Platform/MotionView'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { useIsNonWebInOffline } from '@core/Services/Connectivity/useIsNonWebInOffline'
import {
  DeckHierarchyCollapseState,
  type DeckHierarchyRenderable,
} from '@core/Store/Decks/calculateHierarchyRenderables'
import { useErrorForDeck } from '@core/Store/Decks/hooks/useErrorForDeck'
import { checkIsDeckCollaborationActive, checkIsOwnedDeck } from '@core/Store/Decks/Rules/checkIsOwnedDeck'
import isEqual from 'fast-deep-equal'
import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { shallowEqual } from 'react-redux'
import { BaseHomeCell, type HomeCellMoves } from '../BaseHomeCell/BaseHomeCell'
import { checkIsDeckProcessing, checkIsDeckProcessingFailed } from './checkIsDeckProcessing'
import { ErrorIconWithTooltip } from './ErrorIconWithTooltip'
import { LearningStateHint } from './LearningStateHint'
import { NestingLines } from './NestingLines'
import { type DeckActions, useActionButtons } from './useActionButtons'

/** A line after each root deck with its visible nested decks, but not after the last one. */
const checkShouldRenderSeparator = (
  isRecursivelyLastChild: boolean,
  collapseState: DeckHierarchyCollapseState,
  nestingLevel: number,
  isLastOfList: boolean,
): boolean =>
  !isLastOfList &&
  (isRecursivelyLastChild || (nestingLevel === 0 && collapseState === DeckHierarchyCollapseState.collapsed))

type Props = HomeCellMoves &
  DeckActions & {
    hierarchyRenderable: DeckHierarchyRenderable
    isLast: boolean
    /** The indent of each level, in points. */
    nestingStep: number
    onPress: (deck: Deck) => void
    onLongPress?: () => void
    onExpandPress: (deckId: DeckId) => void
    onCollapsePress: (deckId: DeckId) => void
  }

function Cell(props: Props) {
  const { hierarchyRenderable, isLast, nestingStep, onPress, onExpandPress, onCollapsePress, ...rest } = props
  const isMotionReduced = useReducedMotion()
  const { deck, nestingLevel, hasChildren, collapseState, isRecursivelyLastChild } = hierarchyRenderable
  const isOffline = useIsNonWebInOffline()
  const error = useErrorForDeck(deck)
  const isProcessing = checkIsDeckProcessing(deck.state)
  const counters = deck.notesImportCounters
  const actionButtons = useActionButtons({
    ...props,
    deck,
    nestingLevel,
    areAllActionsExceptDeleteDisabled: isProcessing || checkIsDeckProcessingFailed(deck.state),
  })

  const isExpanded = collapseState === DeckHierarchyCollapseState.expanded
  const isSharedWithUser = deck.isRootDeck && !checkIsOwnedDeck(deck) && checkIsDeckCollaborationActive(deck)
  const expandButton = hasChildren && (
    <IconButton
      testID="deck_cell_expand_or_collapse_button"
      aria-label={deck.name}
      aria-expanded={isExpanded}
      type="secondaryFade"
      size="xSmall"
      hitSlop={10}
      icon={isExpanded ? MinusIcon : PlusIcon}
      isDisabled={error !== undefined}
      onPress={() => (isExpanded ? onCollapsePress : onExpandPress)(deck.id)}
    />
  )
  const row = (
    <BaseHomeCell
      {...rest}
      title={deck.name}
      actionButtons={actionButtons}
      isDisabled={error !== undefined || isProcessing}
      isProcessing={isProcessing}
      processedPercent={counters?.total ? (100 * counters.processed) / counters.total : undefined}
      withSeparator={checkShouldRenderSeparator(isRecursivelyLastChild, collapseState, nestingLevel, isLast)}
      onPress={() => onPress(deck)}
      leftSpacer={nestingLevel > 0 && <NestingLines level={nestingLevel} step={nestingStep} />}
      leftSpacerWidth={nestingLevel * nestingStep}
      leftButton={expandButton}
      subtitleView={<LearningStateHint deck={deck} />}
      rightView={
        <>
          {isSharedWithUser && <SharedIcon colorToken="elements.shareStatus" style={styles.icon} />}
          {isOffline && deck.isRootDeck && deck.offlineModeEnabled && (
            <DeckDownloadIndicator deckId={deck.id} style={styles.icon} />
          )}
        </>
      }
      rightButton={error && <ErrorIconWithTooltip {...error} />}
    />
  )
  return nestingLevel > 0 ? <MotionView style={!isMotionReduced && unfolding.row}>{row}</MotionView> : row
}

/** The row of a deck. Memoised, since every change of the decks creates all rows again and few of them differ. */
export const DeckCell = memo(
  Cell,
  ({ hierarchyRenderable, ...previous }, { hierarchyRenderable: nextRenderable, ...next }) =>
    shallowEqual(previous, next) && isEqual(hierarchyRenderable, nextRenderable),
)

/** Nested decks slide out from under the deck that was unfolded. */
const unfolding = createMotionStyles({
  row: {
    animationName: {
      from: { opacity: 0, transform: [{ translateY: -Spacing.Two }] },
      to: { opacity: 1, transform: [{ translateY: 0 }] },
    },
    animationDuration: 180,
    animationTimingFunction: 'ease-out',
  },
})

const styles = StyleSheet.create({ icon: { marginRight: Spacing.Four } })
