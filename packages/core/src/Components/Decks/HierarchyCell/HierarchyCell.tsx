import { checkIsDeckProcessing } from '@core/Components/DeckList/DeckCell/checkIsDeckProcessing'
import { ErrorIconWithTooltip } from '@core/Components/DeckList/DeckCell/ErrorIconWithTooltip'
import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { PressableOpacity } from '@core/DesignSystem/Buttons/PressableOpacity/PressableOpacity'
import { FolderIcon, MinusIcon, PlusIcon, SharedIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { HierarchyCollapseState } from '@core/Models/Hierarchy'
import { Untranslated } from '@core/Platform/Untranslated'
import { calculateErrorForDeck } from '@core/Store/Decks/Rules/calculateErrorForDeck'
import { checkIsDeckCollaborationActive, checkIsOwnedDeck } from '@core/Store/Decks/Rules/checkIsOwnedDeck'
import { memo, type ReactNode } from 'react'
import { View } from 'react-native'
import type { LightHierarchyRenderable } from './calculateLightHierarchyRenderable'
import { createStyles, HIERARCHY_NESTING_STEP } from './createStyles'

type OnRow = (row: LightHierarchyRenderable) => void

type HierarchyCellProps = {
  hierarchyRenderable: LightHierarchyRenderable
  onPress: OnRow
  onExpand: OnRow
  onCollapse: OnRow
  isExpandDisabled?: boolean
  isDisabled?: boolean
  isSelectable?: boolean
  isSelected?: boolean
  /** The indent of each level. Smaller in deep trees, where the names would otherwise be out of sight. */
  nestingStep?: number
  rightView?: ReactNode
}

/** The row of a folder or a deck in a picker. */
export const HierarchyCell = memo(function HierarchyCell(props: HierarchyCellProps) {
  const { hierarchyRenderable: row, isSelectable = true, nestingStep = HIERARCHY_NESTING_STEP } = props
  const { deck, folder, nestingLevel, hasChildren } = row
  const styles = useStyles(createStyles)

  const title = folder ? folder.name : deck.name
  const error = deck && calculateErrorForDeck(deck)
  const isProcessing = checkIsDeckProcessing(deck?.state)
  const isDisabled = Boolean(props.isDisabled || isProcessing || error)
  const isExpanded = row.collapseState === HierarchyCollapseState.expanded
  const isSharedWithUser = deck?.isRootDeck && !checkIsOwnedDeck(deck) && checkIsDeckCollaborationActive(deck)

  const indent = styles.cell.paddingRight + nestingLevel * nestingStep
  return (
    <View>
      <PressableOpacity
        accessibilityLabel={`hierarchy_cell_${title}`}
        aria-selected={props.isSelected}
        isDisabled={isDisabled || !isSelectable}
        onPress={() => props.onPress(row)}
        contentStyle={[
          styles.cell,
          { paddingLeft: hasChildren ? indent + HIERARCHY_NESTING_STEP : indent },
          error && { paddingRight: styles.cell.paddingRight + HIERARCHY_NESTING_STEP },
        ]}
        hoveredStyle={styles.hovered}
      >
        <View style={[styles.main, isDisabled && styles.disabled]}>
          {folder && <FolderIcon folderColor={folder.color} />}
          <Untranslated>
            <Text numberOfLines={1} style={styles.title}>
              {title}
            </Text>
          </Untranslated>
        </View>
        {isSharedWithUser && <SharedIcon colorToken="elements.shareStatus" />}
        {isProcessing && <ActivityIndicator size="small" withNoPaddings />}
        {!isProcessing && !error && <View style={isDisabled && styles.disabled}>{props.rightView}</View>}
      </PressableOpacity>
      {/* Beside the pressable, since screen readers of iPhones reach no control inside another. */}
      {hasChildren && (
        <View style={[styles.button, { left: indent }]}>
          <IconButton
            testID="hierarchy_cell_expand_or_collapse_button"
            aria-label={title}
            aria-expanded={isExpanded}
            type="secondaryFade"
            size="xSmall"
            hitSlop={8}
            icon={isExpanded ? MinusIcon : PlusIcon}
            isDisabled={props.isExpandDisabled || error !== undefined}
            onPress={() => (isExpanded ? props.onCollapse : props.onExpand)(row)}
          />
        </View>
      )}
      {error && (
        <View style={[styles.button, { right: styles.cell.paddingRight }]}>
          <ErrorIconWithTooltip {...error} />
        </View>
      )}
    </View>
  )
})
