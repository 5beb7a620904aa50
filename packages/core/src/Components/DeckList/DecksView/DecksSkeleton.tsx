import { Skeleton } from '@core/Components/Common/Skeleton/Skeleton'
import { Separator } from '@core/DesignSystem/Separator/Separator'
import { useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, View } from 'react-native'
import { createStyles } from './createStyles'

const SKELETON_DECKS = Array.from({ length: 15 }, (_, id) => id)

/** Shown while the decks load for the first time. */
export function DecksSkeleton() {
  const { fonts } = useStyleContext()
  const listStyles = useStyles(createStyles)
  return (
    <View style={styles.container}>
      <View style={listStyles.content}>
        {SKELETON_DECKS.map(id => (
          <View key={id}>
            {id > 0 && <Separator />}
            <View style={styles.row}>
              {/* Varied widths, like those of names. */}
              <Skeleton width={`${35 + ((id * 17) % 35)}%`} height={fonts.heading.h4.lineHeight} />
              <Skeleton width={113} height={fonts.caption.medium.lineHeight} />
            </View>
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1, overflow: 'hidden' },
  row: { gap: Spacing.Two, paddingHorizontal: Spacing.Four, paddingVertical: Spacing.Three },
})
