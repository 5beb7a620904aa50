import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { Text } from '@core/DesignSystem/Text/Text'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { type StyleContext, useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { SentryAdapter } from '@core/Services/CrashReporting/SentryAdapter'
import { DECK_NAME_MAX_LENGTH } from '@rules/limits'
import { useEffect } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { PdfPageThumbnail } from './PdfPageThumbnail'

type Props = {
  fileUri: string
  /** 0 until the file is open. */
  pageCount: number
  selectedPages: ReadonlySet<number>
  onTogglePage: (pageNumber: number) => void
  onSelect: (what: 'all' | 'none') => void
  /** Set for a new deck. */
  deckName?: string
  onDeckNameChange: (name: string) => void
  onContinue: () => void
}

const GAP = Spacing.Two
const NUMBER_HEIGHT = Spacing.Six
/** The proportions of a sheet of paper, slightly cut at the lower edge. */
const HEIGHT_RATIO = 23 / 17

function getContinueLabel(count: number) {
  if (count === 0) return CoreI18n.t('PDFPageSelection_continue_zero')
  if (count === 1) return CoreI18n.t('PDFPageSelection_continue_one')
  return CoreI18n.t('PDFPageSelection_continue_other', { count })
}

/** Three pages in a row on phones, six where there is room. */
function getGrid({ width, isTablet }: StyleContext) {
  const available = (IS_WEB ? Math.min(width, WEB_MAX_CONTENT_WIDTH) : width) - 2 * Spacing.Four
  const columns = isTablet || available > 600 ? 6 : 3
  const cellWidth = Math.floor((available - GAP * (columns - 1)) / columns)
  return { columns, cellWidth, cellHeight: Math.floor(cellWidth * HEIGHT_RATIO) }
}

const leaveBreadcrumb = (message: string, data: Record<string, unknown>) =>
  SentryAdapter.addBreadcrumb({ category: 'PDFPageSelection', level: 'info', message, data })

/** Selects the pages of a document to generate cards from. */
export function PdfPageSelectionView(props: Props) {
  const { fileUri, pageCount, selectedPages, onTogglePage, onSelect, deckName } = props
  const styles = useStyles(createStyles)
  const context = useStyleContext()
  const { isTablet } = context
  const { columns, cellWidth, cellHeight } = getGrid(context)
  const { bottom } = useSafeAreaInsets()
  const rowHeight = cellHeight + NUMBER_HEIGHT + GAP
  const count = selectedPages.size

  // Large documents can exhaust the memory. For crash reports, this records how much was rendered.
  useEffect(() => {
    if (pageCount > 0)
      leaveBreadcrumb('PDF loaded', { numberOfPages: pageCount, isTablet, gridColumns: columns })
  }, [pageCount, isTablet, columns])
  const noteVisiblePages = useLatestCallback(({ viewableItems }: { viewableItems: { item: number }[] }) =>
    leaveBreadcrumb('Visible PDF thumbnail window changed', {
      visiblePages: viewableItems.map(({ item }) => item).join(),
      mountedPdfThumbnails: Math.min(pageCount, viewableItems.length + columns * 2),
    }),
  )
  const goOn = () => {
    leaveBreadcrumb('PDF page selection continued', { selectedPages: count, totalPages: pageCount, isTablet })
    props.onContinue()
  }

  return (
    <View style={styles.screen}>
      <View style={styles.header}>
        {deckName !== undefined && (
          <TextInput
            testID="pdf_page_selection_deck_name"
            title={CoreI18n.t('PDFPageSelection_deckNameLabel')}
            placeholder={CoreI18n.t('PDFPageSelection_deckName_placeholder')}
            value={deckName}
            maxLength={DECK_NAME_MAX_LENGTH}
            onChangeText={props.onDeckNameChange}
          />
        )}
        <View style={styles.row}>
          <Text role="heading" style={styles.title}>
            {CoreI18n.t('PDFPageSelection_selectPagesTitle')}
          </Text>
          <View style={styles.chips}>
            <Button
              type="secondary"
              shape="rounded"
              size="xSmall"
              accessibilityLabel="pdf_page_selection_select_all"
              title={CoreI18n.t('PDFPageSelection_selectAll')}
              isDisabled={count === pageCount}
              onPress={() => onSelect('all')}
            />
            <Button
              type="secondary"
              shape="rounded"
              size="xSmall"
              accessibilityLabel="pdf_page_selection_deselect_all"
              title={CoreI18n.t('PDFPageSelection_deselectAll')}
              isDisabled={count === 0}
              onPress={() => onSelect('none')}
            />
          </View>
        </View>
      </View>
      {pageCount === 0 ? (
        <CenteredActivityIndicator />
      ) : (
        <FlatList
          // The list cannot change its number of columns.
          key={columns}
          data={Array.from({ length: pageCount }, (_, index) => index + 1)}
          extraData={selectedPages}
          numColumns={columns}
          keyExtractor={page => `pdf_page_${page}`}
          getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
          // Rendering pages is expensive: only one screen in each direction is prepared.
          initialNumToRender={4}
          windowSize={3}
          showsVerticalScrollIndicator={IS_WEB}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.grid}
          columnWrapperStyle={{ gap: GAP, height: rowHeight }}
          onViewableItemsChanged={noteVisiblePages}
          renderItem={({ item }) => (
            <PdfPageThumbnail
              fileUri={fileUri}
              pageNumber={item}
              width={cellWidth}
              height={cellHeight}
              isSelected={selectedPages.has(item)}
              onPress={onTogglePage}
            />
          )}
        />
      )}
      <View style={[styles.footer, { paddingBottom: bottom + Spacing.Four }]}>
        <Button
          accessibilityLabel="pdf_page_selection_continue"
          title={getContinueLabel(count)}
          isDisabled={count === 0}
          onPress={goOn}
          style={styles.button}
        />
      </View>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) => {
  const column = {
    width: '100%',
    maxWidth: IS_WEB ? WEB_MAX_CONTENT_WIDTH : undefined,
    alignSelf: 'center',
  } as const
  return StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.system.surface },
    header: { ...column, gap: Spacing.Four, padding: Spacing.Four },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.Two },
    title: { ...fonts.heading.h4, flexGrow: 1, color: colors.text.primary },
    chips: { flexDirection: 'row', gap: Spacing.Two },
    grid: { ...column, paddingHorizontal: Spacing.Four },
    footer: {
      paddingTop: Spacing.Three,
      paddingHorizontal: Spacing.Four,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: colors.elements.outline,
    },
    button: { alignSelf: 'center', width: '100%', maxWidth: 400 },
  })
}
