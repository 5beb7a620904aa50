import { BottomGradientContainerView } from '@core/DesignSystem/BottomGradientContainerView/BottomGradientContainerView'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { getLabelProps } from '@core/DesignSystem/Buttons/getLabelProps'
import { AIIcon } from '@core/DesignSystem/Icons/Glyphs'
import { AILoadingView } from '@core/DesignSystem/Loaders/AILoadingView'
import { Text } from '@core/DesignSystem/Text/Text'
import { type StyleContext, useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { PdfPage } from '@core/Platform/PdfPages'
import { clamp } from '@core/Utils/clamp'
import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'

type Props = {
  fileUri: string
  /** Zero-based and ascending. */
  pageIndices: readonly number[]
  isLoading: boolean
  onAutoGenerate: () => void
}

/** The proportions of a sheet of paper. */
const HEIGHT_RATIO = Math.SQRT2
const WIDEST_PAGE = 640

/** The selected pages, with the button that generates cards from them. */
export function PdfAutoGenerateView({ fileUri, pageIndices, isLoading, onAutoGenerate }: Props) {
  const styles = useStyles(createStyles)
  const width = Math.min(useStyleContext().width - 2 * Spacing.Four, WIDEST_PAGE)
  const height = Math.round(width * HEIGHT_RATIO)
  const [position, setPosition] = useState(1)

  return (
    <>
      <FlatList
        data={pageIndices}
        keyExtractor={index => `pdf_preview_${index}`}
        getItemLayout={(_, index) => ({
          length: height + GAP,
          offset: Spacing.Four + (height + GAP) * index,
          index,
        })}
        initialNumToRender={2}
        windowSize={3}
        scrollEnabled={!isLoading}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent: { contentOffset } }) =>
          setPosition(clamp(1 + Math.round(contentOffset.y / (height + GAP)), 1, pageIndices.length))
        }
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <View
            {...getLabelProps(`pdf_auto_generate_preview_page_${item + 1}`)}
            style={[styles.page, { width, height }]}
          >
            <PdfPage uri={fileUri} pageNumber={item + 1} width={width} height={height} />
          </View>
        )}
      />
      <View pointerEvents="none" style={styles.counterPlace}>
        <Text testID="pdf_auto_generate_page_counter" style={styles.counter}>
          {`${position}/${pageIndices.length}`}
        </Text>
      </View>
      {isLoading && (
        <View style={styles.veil}>
          <AILoadingView />
        </View>
      )}
      <BottomGradientContainerView>
        <Button
          type="ai"
          shape="rounded"
          withBackdrop
          icon={AIIcon}
          accessibilityLabel="pdf_auto_generate_cta"
          title={CoreI18n.t('PDFAutoGeneratePreview_autoGenerateCTA')}
          isDisabled={isLoading}
          onPress={onAutoGenerate}
          style={styles.button}
        />
      </BottomGradientContainerView>
    </>
  )
}

const GAP = Spacing.Four

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    list: { alignItems: 'center', paddingTop: Spacing.Four, paddingBottom: Spacing.Thirty },
    page: {
      marginBottom: GAP,
      borderRadius: Radius.S,
      overflow: 'hidden',
      backgroundColor: colors.constants.white,
    },
    counterPlace: { position: 'absolute', top: Spacing.Three, left: 0, right: 0, alignItems: 'center' },
    counter: {
      ...fonts.caption.medium,
      paddingHorizontal: Spacing.Three,
      paddingVertical: Spacing.One,
      borderRadius: Radius.Full,
      overflow: 'hidden',
      color: colors.constants.white,
      backgroundColor: colors.constants.primaryGrey,
    },
    veil: StyleSheet.absoluteFill,
    button: { alignSelf: 'center', minWidth: 256 },
  })
