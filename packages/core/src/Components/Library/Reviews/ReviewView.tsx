import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { LibraryDeckReview } from '@core/Models/LibraryDeck'
import { StyleSheet, View } from 'react-native'
import { createColumnStyle } from '../Common/createColumnStyle'
import { ReviewContentView } from './ReviewContentView'

type Props = { review: LibraryDeckReview; onRequestAuthorProfile?: () => void }

export function ReviewView(props: Props) {
  const styles = useStyles(createStyles)
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.column}>
        <View style={styles.card}>
          <ReviewContentView {...props} />
        </View>
      </View>
    </ScrollView>
  )
}

const createStyles = (context: StyleContext) =>
  StyleSheet.create({
    content: { paddingVertical: Spacing.Four },
    column: createColumnStyle(context),
    card: {
      padding: Spacing.Four,
      borderRadius: Radius.L,
      borderWidth: 1,
      borderColor: context.colors.elements.outline,
      backgroundColor: context.colors.system.surface,
    },
  })
