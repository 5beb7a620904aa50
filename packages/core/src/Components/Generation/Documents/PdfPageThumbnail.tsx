import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { DoneIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { FontWeight } from '@core/DesignSystem/Tokens/FontWeight'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { PdfPage } from '@core/Platform/PdfPages'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

type Props = {
  fileUri: string
  pageNumber: number
  width: number
  height: number
  isSelected: boolean
  onPress: (pageNumber: number) => void
}

export const PdfPageThumbnail = memo(function PdfPageThumbnail(props: Props) {
  const { fileUri, pageNumber, width, height, isSelected, onPress } = props
  const styles = useStylesArgs(createStyles, [isSelected])
  const name = `pdf_page_thumbnail_${pageNumber}`
  return (
    <TouchableOpacity
      role="checkbox"
      aria-checked={isSelected}
      aria-label={String(pageNumber)}
      accessibilityLabel={name}
      testID={name}
      onPress={() => onPress(pageNumber)}
      style={{ width }}
    >
      <View style={[styles.card, { width, height }]}>
        <PdfPage uri={fileUri} pageNumber={pageNumber} width={width} height={height} />
        <View style={styles.veil} />
        <View style={styles.check}>{isSelected && <DoneIcon size={16} colorToken="system.onPrimary" />}</View>
      </View>
      <Text style={styles.number}>{pageNumber}</Text>
    </TouchableOpacity>
  )
})

const createStyles =
  (isSelected: boolean) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      card: { borderRadius: Radius.M, overflow: 'hidden', backgroundColor: colors.constants.white },
      veil: {
        ...StyleSheet.absoluteFill,
        borderRadius: Radius.M,
        borderWidth: isSelected ? 2 : 1,
        borderColor: isSelected ? colors.system.primary : colors.elements.outline,
      },
      check: {
        position: 'absolute',
        top: Spacing.Two,
        right: Spacing.Two,
        width: Spacing.Six,
        height: Spacing.Six,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: Radius.Full,
        borderWidth: isSelected ? 0 : 2,
        borderColor: colors.elements.outline,
        backgroundColor: isSelected ? colors.system.primary : colors.constants.white,
      },
      number: {
        ...fonts.caption.medium,
        paddingVertical: Spacing.One,
        textAlign: 'center',
        color: isSelected ? colors.system.primary : colors.text.secondary,
        fontWeight: isSelected ? FontWeight.W600 : undefined,
      },
    })
