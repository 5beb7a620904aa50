import { Platform, type Role } from 'react-native'

type KeyEvent = {
  key: string
  repeat: boolean
  target: unknown
  currentTarget: unknown
  preventDefault: () => void
}

/**
 * Lets the space bar press switches, options and menu items in browsers. react-native-web supports it only for buttons,
 * and otherwise scrolls the page.
 */
export function getSpacePressProps(role: Role | undefined, onPress: () => void): object {
  if (Platform.OS !== 'web' || !role || role === 'button' || role === 'link') return {}
  return {
    onKeyDownCapture: (event: KeyEvent) => {
      if (event.key !== ' ' || event.target !== event.currentTarget) return
      event.preventDefault()
      if (!event.repeat) onPress()
    },
  }
}
