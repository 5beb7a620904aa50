import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import { useLightHierarchy } from '@core/Store/Folders/hooks/useLightHierarchy'
import { useMemo } from 'react'
import { View } from 'react-native'
import { calculateLightHierarchyRenderable } from '../HierarchyCell/calculateLightHierarchyRenderable'
import { HierarchyCell } from '../HierarchyCell/HierarchyCell'
import { HierarchyList } from '../HierarchyCell/HierarchyList'
import { useExpandedRows } from '../HierarchyCell/useExpandedRows'
import { useStateWithHaptic } from '../HierarchyCell/useStateWithHaptic'
import { createStyles } from '../SelectDeckView/createStyles'
import { Checkbox } from './Checkbox'
import { getDeckStates, toggleDeck } from './deckSelection'

type Props = { isLoading: boolean; onSubmit: (deckIds: DeckId[]) => void }

export function MoveToFolderView({ isLoading, onSubmit }: Props) {
  const styles = useStyles(createStyles)
  const { decks } = useLightHierarchy().lightHierarchy
  const { expandedDeckIds, expandRow, collapseRow } = useExpandedRows()
  const [selectedIds, setSelectedIds] = useStateWithHaptic<ReadonlySet<DeckId>>(new Set(), 'selection')

  const rows = useMemo(
    () => calculateLightHierarchyRenderable([], decks, expandedDeckIds),
    [decks, expandedDeckIds],
  )
  const { carriedIds, foreignIds } = useMemo(() => getDeckStates(decks, selectedIds), [decks, selectedIds])

  return (
    <View style={styles.container}>
      <HierarchyList
        rows={rows}
        renderRow={(row, nestingStep) => {
          const id = row.deck?.id ?? 0
          const isSelected = selectedIds.has(id) || carriedIds.has(id)
          return (
            <HierarchyCell
              hierarchyRenderable={row}
              nestingStep={nestingStep}
              isSelected={isSelected}
              isDisabled={carriedIds.has(id) || foreignIds.has(id)}
              onPress={({ deck }) => deck && setSelectedIds(ids => toggleDeck(ids, deck))}
              onExpand={expandRow}
              onCollapse={collapseRow}
              rightView={<Checkbox isChecked={isSelected} />}
            />
          )
        }}
      />
      <Button
        accessibilityLabel="button_move_to_folder"
        title={CoreI18n.t('MoveToFolderBulletin_cta_button')}
        isDisabled={selectedIds.size === 0}
        isLoading={isLoading}
        style={styles.button}
        onPress={() => onSubmit([...selectedIds])}
      />
    </View>
  )
}
