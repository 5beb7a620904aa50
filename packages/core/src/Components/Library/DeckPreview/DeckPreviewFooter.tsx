import { useKeepToastsOff } from '@core/Components/Common/Toast/useKeepToastsOff'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { createColumnStyle } from '../Common/createColumnStyle'

type Props = { title: string; isLoading: boolean; onPress: () => void }

/** The one thing to do with a deck, always in reach. */
export function DeckPreviewFooter({ title, isLoading, onPress }: Props) {
  const styles = useStyles(createStyles)
  const { bottom } = useSafeAreaInsets()
  const [height, setHeight] = useState(0)
  useKeepToastsOff(height)
  return (
    <View
      style={[styles.bar, { paddingBottom: Spacing.Three + bottom }]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <View style={styles.column}>
        <Button
          accessibilityLabel="library_deck_preview_add_deck_button"
          hapticFeedbackType="light"
          title={title}
          isLoading={isLoading}
          style={styles.button}
          onPress={onPress}
        />
      </View>
    </View>
  )
}

const createStyles = (context: StyleContext) =>
  StyleSheet.create({
    bar: {
      paddingTop: Spacing.Three,
      borderTopWidth: 1,
      borderTopColor: context.colors.elements.outline,
      backgroundColor: context.colors.system.surface,
    },
    column: createColumnStyle(context),
    button: { width: '100%', maxWidth: 400, alignSelf: 'center' },
  })
