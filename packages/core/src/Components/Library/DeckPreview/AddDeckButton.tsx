import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { StyleSheet } from 'react-native'

export type AddDeckButtonProps = { title: string; isLoading: boolean; onPress: () => void }

/** The main action for another user's deck. */
export const AddDeckButton = (props: AddDeckButtonProps) => (
  <Button
    accessibilityLabel="library_deck_preview_add_deck_button"
    hapticFeedbackType="light"
    {...props}
    style={styles.button}
  />
)

const styles = StyleSheet.create({ button: { width: '100%', maxWidth: 400, alignSelf: 'center' } })
