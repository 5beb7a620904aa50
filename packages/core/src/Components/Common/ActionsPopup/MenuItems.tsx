import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { KeyboardFocus } from '@core/Platform/KeyboardFocus'
import { useEffect, useRef } from 'react'
import { ScrollView, View } from 'react-native'
import type { ActionsPopupProps } from './ActionsPopup'
import { ActionsPopupItemComponent } from './ActionsPopupItemComponent'
import { createStyles } from './createStyles'

export function MenuItems({ items, title, onClose }: ActionsPopupProps) {
  const styles = useStyles(createStyles)
  const menuRef = useRef<View>(null)
  useEffect(() => KeyboardFocus.guideThroughMenu(menuRef.current), [])

  return (
    <ScrollView contentContainerStyle={styles.menu}>
      {!!title && <Text style={styles.menuTitle}>{title}</Text>}
      <View ref={menuRef} role="menu" aria-label={title}>
        {items.map(item => (
          <ActionsPopupItemComponent
            key={item.accessibilityLabel}
            item={item}
            cellSize="extraSmall"
            role="menuitem"
            style={styles.menuItem}
            titleStyle={styles.menuItemTitle}
            onPress={onClose}
          />
        ))}
      </View>
    </ScrollView>
  )
}
