import { DraggableList } from '@core/Components/Common/DraggableList/DraggableList'
import type { DraggableRowInfo } from '@core/Components/Common/DraggableList/types'
import { SectionTitle } from '@core/Components/Common/SectionTitle/SectionTitle'
import { AddSubdeckBulletin } from '@core/Components/Decks/AddSubdeck/AddSubdeckBulletin'
import { useAskArchiveDeckConfirmation } from '@core/Components/Decks/Archive/useAskArchiveDeckConfirmation'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck, DeckId, FolderId } from '@core/Models/Deck'
import type { Folder } from '@core/Models/Folder'
import { IS_WEB } from '@core/Platform/Flags'
import {
  DeckHierarchyCollapseState,
  type DeckHierarchyRenderable,
} from '@core/Store/Decks/calculateHierarchyRenderables'
import { useAskDeleteDeckConfirmation } from '@core/Store/Decks/hooks/useAskDeleteDeckConfirmation'
import { useExpandCollapseDeck } from '@core/Store/Decks/hooks/useExpandCollapseDeck'
import { useHierarchyRenderables } from '@core/Store/Decks/hooks/useHierarchyRenderables'
import { selectFolders } from '@core/Store/Folders/FoldersSelectors'
import { useAskDeleteFolderConfirmation } from '@core/Store/Folders/hooks/useAskDeleteFolderConfirmation'
import { selectUploadingDecks } from '@core/Store/Import/ImportSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useStableValue } from '@core/Utils/useStableValue'
import { type ReactNode, useCallback, useEffect, useMemo, useRef } from 'react'
import { useWindowDimensions } from 'react-native'
import type { Position } from '../BaseHomeCell/HomeCellAction'
import { DeckCell } from '../DeckCell/DeckCell'
import { getNestingStep } from '../DeckCell/NestingLines'
import { FolderCell } from '../FolderCell/FolderCell'
import { CreateOrEditFolderBulletin } from '../FolderEditor/CreateOrEditFolderBulletin'
import { DecksUploadingList } from '../Uploads/DecksUploadingList'
import { createHomeRows, getHomeRowKey, type HomeRow } from './createHomeRows'
import { createStyles } from './createStyles'
import { useHomeRowMoves } from './useHomeRowMoves'

/** The root decks that are expanded. */
const getExtendedHierarchyRootIds = (rows: readonly DeckHierarchyRenderable[]): DeckId[] =>
  rows
    .filter(
      ({ nestingLevel, collapseState }) =>
        nestingLevel === 0 && collapseState === DeckHierarchyCollapseState.expanded,
    )
    .map(({ deck }) => deck.id)

type Props = {
  /** Without it, the list shows the folders and the decks outside them. */
  folder?: Folder
  headerComponent?: ReactNode
  isReorderModeEnabled?: boolean
  onDeckPress: (deckId: DeckId) => void
  onRequestMoveDeck: (deck: Deck) => void
  onFolderPress?: (folderId: FolderId) => void
  onRequestCreateNewDeck?: (folderId: FolderId, position?: Position) => void
  onLongPress?: () => void
}

const NO_FOLDERS: Folder[] = []

export function DecksView(props: Props) {
  const { folder, headerComponent, isReorderModeEnabled = false } = props
  const styles = useStyles(createStyles)
  const { width } = useWindowDimensions()
  const addSubdeckRef = useRef<PresentableHandle<Pick<Deck, 'id' | 'name'>>>(null)
  const folderEditorRef = useRef<PresentableHandle<Folder>>(null)

  const allFolders = useAppSelector(selectFolders)
  const folders = folder ? NO_FOLDERS : allFolders
  const folderId = folder?.id
  const { hierarchyRenderables } = useHierarchyRenderables(folderId)
  const hasUploads = useAppSelector(state =>
    selectUploadingDecks(state).some(upload => upload.folderId === folderId),
  )
  const rows = useMemo(
    () => createHomeRows(folders, hierarchyRenderables, { hasTitles: isReorderModeEnabled, hasUploads }),
    [folders, hierarchyRenderables, isReorderModeEnabled, hasUploads],
  )
  const nestingStep = useMemo(() => {
    const deepestLevel = Math.max(0, ...hierarchyRenderables.map(({ nestingLevel }) => nestingLevel))
    return getNestingStep(deepestLevel, Math.min(width, WEB_MAX_CONTENT_WIDTH))
  }, [hierarchyRenderables, width])

  const moves = useHomeRowMoves(folders)
  const { expandDeck, collapseDeck, collapseDecks } = useExpandCollapseDeck()
  useEffect(() => {
    // Nested decks are hidden during reordering, since only root decks can change places.
    const expandedIds = isReorderModeEnabled ? getExtendedHierarchyRootIds(hierarchyRenderables) : []
    if (expandedIds.length > 0) collapseDecks(expandedIds)
  }, [isReorderModeEnabled, hierarchyRenderables, collapseDecks])

  const { askArchiveDeck } = useAskArchiveDeckConfirmation()
  const askDeleteDeck = useAskDeleteDeckConfirmation('main_screen')
  const deckActions = useStableValue({
    onPress: useLatestCallback((deck: Deck) => props.onDeckPress(deck.id)),
    onExpandPress: expandDeck,
    onCollapsePress: collapseDeck,
    onAddSubdeckPress: useLatestCallback((deck: Deck) => addSubdeckRef.current?.show(deck)),
    onMovePress: useLatestCallback(props.onRequestMoveDeck),
    onArchivePress: useLatestCallback((deck: Deck) => askArchiveDeck(deck, 'deck_action')),
    onDeletePress: useLatestCallback((deck: Deck) => askDeleteDeck(deck)),
  })
  const folderActions = useStableValue({
    onPress: useLatestCallback(({ id }: Folder) => props.onFolderPress?.(id)),
    onSettingsPress: useLatestCallback((edited: Folder) => folderEditorRef.current?.show(edited)),
    onCreateDeckPress: useLatestCallback(props.onRequestCreateNewDeck),
    onDeletePress: useAskDeleteFolderConfirmation(),
  })

  const { onLongPress } = props
  const lastIndex = rows.length - 1
  // Kept while rows look the same, so that unchanged rows do not render again.
  const renderRow = useCallback(
    ({ item: row, index, ...moving }: DraggableRowInfo<HomeRow>) => {
      const common = { ...moving, isReorderModeEnabled, onLongPress }
      if (row.type === 'title') return <SectionTitle title={CoreI18n.t(row.section)} style={styles.title} />
      if (row.type === 'uploads') return <DecksUploadingList folderId={folderId} />
      if (row.type === 'folder') return <FolderCell {...common} {...folderActions} folder={row.folder} />
      return (
        <DeckCell
          {...common}
          {...deckActions}
          hierarchyRenderable={row.renderable}
          isLast={index === lastIndex}
          nestingStep={nestingStep}
        />
      )
    },
    [deckActions, folderActions, folderId, isReorderModeEnabled, onLongPress, lastIndex, nestingStep, styles],
  )

  return (
    <>
      <DraggableList
        {...moves}
        items={rows}
        renderItem={renderRow}
        keyExtractor={getHomeRowKey}
        draggingEnabled={isReorderModeEnabled}
        // On phones a long press cannot start the drag, since the row remounts when it stops being swipeable.
        isEnabledByRows={IS_WEB && onLongPress !== undefined}
        headerComponent={headerComponent}
        contentContainerStyle={styles.content}
      />
      <AddSubdeckBulletin ref={addSubdeckRef} />
      {!folder && <CreateOrEditFolderBulletin ref={folderEditorRef} />}
    </>
  )
}
