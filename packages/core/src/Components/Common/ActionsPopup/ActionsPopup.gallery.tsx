import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { DeleteIcon, DuplicateIcon, EditIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { View } from 'react-native'
import { ActionsPopup } from './ActionsPopup'
import type { ActionItem } from './types'

function Example({ isAnchored, title }: { isAnchored: boolean; title?: string }) {
  const [isVisible, setIsVisible] = useState(false)
  const [isReversed, setIsReversed] = useState(false)
  const items: ActionItem[] = [
    { accessibilityLabel: 'edit', title: 'Rename', icon: EditIcon },
    {
      accessibilityLabel: 'duplicate',
      title: 'Duplicate',
      subtitle: 'With its progress',
      icon: DuplicateIcon,
    },
    { accessibilityLabel: 'selected', title: 'Newest first', isSelected: true },
    {
      accessibilityLabel: 'reverse',
      title: 'Reversed cards',
      type: 'switch',
      value: isReversed,
      onValueChange: setIsReversed,
    },
    { accessibilityLabel: 'disabled', title: 'Not now', isDisabled: true },
    { accessibilityLabel: 'delete', title: 'Delete', type: 'destructive', icon: DeleteIcon },
  ]
  const button = <Button title="Actions" size="small" onPress={() => setIsVisible(true)} />
  const popup = { isVisible, items, title, onClose: () => setIsVisible(false) }
  return isAnchored ? (
    <ActionsPopup {...popup}>{button}</ActionsPopup>
  ) : (
    <>
      {button}
      <ActionsPopup {...popup} />
    </>
  )
}

export const page: GalleryPage = {
  title: 'Actions popup',
  states: [
    { name: 'around its control', render: () => <Example isAnchored /> },
    {
      name: 'at the right edge',
      render: () => (
        <View style={{ alignSelf: 'flex-end' }}>
          <Example isAnchored title="Deck" />
        </View>
      ),
    },
    { name: 'without an anchor', render: () => <Example isAnchored={false} title="Deck" /> },
  ],
}
