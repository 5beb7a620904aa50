import { Platform, type Role } from 'react-native'

type KeyEvent = {
  key: string
  repeat: boolean
  target: unknown
  currentTarget: unknown
  preventDefault: () => void
}

/**
 * In a browser the space bar presses switches, options and items of menus too. react-native-web lets
 * it press buttons alone, and scrolls the page otherwise.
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
