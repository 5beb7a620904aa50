import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import { useCreateDeck } from '@core/Store/Decks/hooks/useCreateDeck'
import { StyleSheet } from 'react-native'
import { DeckNameBulletin } from '../DeckNameBulletin/DeckNameBulletin'

type Props = { isVisible: boolean; onClose: () => void; data?: Pick<Deck, 'id' | 'name'> }

/** Asks for the name of a new nested deck. */
export const AddSubdeckBulletin = makePresentable(function AddSubdeckBulletin(props: Props) {
  const { isVisible, onClose, data: parent } = props
  const styles = useStyles(createStyles)
  const { createDeck, isCreatingDeck } = useCreateDeck()

  const create = (name: string) => {
    if (!parent) return
    const onSuccess = () => {
      HapticFeedback.triggerSelection()
      onClose()
    }
    createDeck({ name, parentId: parent.id, location: 'subdeck', onSuccess })
  }

  return (
    <DeckNameBulletin
      isVisible={isVisible}
      title={CoreI18n.t('Subdeck_new_subdeck_title')}
      description={
        <Text numberOfLines={2} style={styles.subtitle}>
          {CoreI18n.t('Subdeck_add_subdeck_subtitle')} <Text style={styles.parent}>{parent?.name}</Text>
        </Text>
      }
      button={{
        title: CoreI18n.t('Subdeck_create_subdeck_title'),
        accessibilityLabel: 'add_subdeck_button',
        shortcutType: ShortcutType.Submit,
      }}
      isLoading={isCreatingDeck}
      onClose={onClose}
      onSubmit={create}
    />
  )
})

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    subtitle: { ...fonts.paragraph.small, color: colors.text.secondary },
    parent: { color: colors.text.primary },
  })
