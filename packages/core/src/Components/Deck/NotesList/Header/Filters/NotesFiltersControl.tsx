import { Anchor } from '@core/DesignSystem/Anchor/Anchor'
import { useAnchorRef } from '@core/DesignSystem/Anchor/useAnchorRef'
import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { useIsVisible } from '@core/DesignSystem/Hooks/useIsVisible'
import { FiltersIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Popover } from '@core/DesignSystem/Popover/Popover'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { AlgorithmType } from '@core/Models/DeckEnums'
import { IS_WEB } from '@core/Platform/Flags'
import { countNotesFilters, type NotesFilters } from '@core/Store/Notes/NotesFilters'
import { selectNotesFilters } from '@core/Store/Notes/NotesSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { ScrollView } from 'react-native'
import { styles as headerStyles } from '../styles'
import { createStyles } from './createStyles'
import { NotesFiltersView } from './NotesFiltersView'

type Props = {
  algorithmType: AlgorithmType
  isDisabled: boolean
  onFiltersChange: (filters: NotesFilters) => void
}

export function NotesFiltersControl({ algorithmType, isDisabled, onFiltersChange }: Props) {
  const styles = useStyles(createStyles)
  const anchorRef = useAnchorRef()
  const [isVisible, { show, hide }] = useIsVisible()
  const applied = useAppSelector(selectNotesFilters)
  // Filters do not apply to searches, and cannot change during a selection.
  const count = isDisabled ? 0 : countNotesFilters(applied)

  const view = (
    <NotesFiltersView
      algorithmType={algorithmType}
      selectedFilters={applied}
      onApplyPress={filters => {
        hide()
        onFiltersChange(filters)
      }}
    />
  )

  return (
    <>
      <Anchor ref={anchorRef} style={headerStyles.anchor}>
        <Button
          accessibilityLabel="filter_button"
          type={count ? 'primary' : 'secondary'}
          shape="rounded"
          size="xSmall"
          title={
            count
              ? CoreI18n.t('Notes_Filters_Title_hasSelectedFilters', { count })
              : CoreI18n.t('Notes_Filters_Title')
          }
          isDisabled={isDisabled}
          onPress={show}
        />
        <FiltersIcon colorToken="system.onSurfaceDisabled" />
      </Anchor>
      {IS_WEB ? (
        isVisible && (
          <Popover
            anchorRef={anchorRef}
            anchorVerticalOffset={Spacing.Two}
            horizontalAlignment="left"
            contentStyle={styles.popover}
            accessibilityLabel={CoreI18n.t('Notes_Filters_Title_FilterBy')}
            onClose={hide}
          >
            <ScrollView contentContainerStyle={styles.popoverContent}>{view}</ScrollView>
          </Popover>
        )
      ) : (
        <Bulletin
          accessibilityLabel={CoreI18n.t('Notes_Filters_Title_FilterBy')}
          isVisible={isVisible}
          onClose={hide}
          isHeaderHidden
          shouldForceEnableContentTopPadding
          withScrollView
        >
          <TabletWrapper withoutFlex>{view}</TabletWrapper>
        </Bulletin>
      )}
    </>
  )
}
