import { IS_WEB } from '@core/Platform/Flags'

/** Makes a text reachable and pressable by keyboard in browsers; phones need nothing. */
export function getPressableTextProps(onPress: () => void): object {
  if (!IS_WEB) return {}
  return {
    role: 'button',
    tabIndex: 0,
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      if (event.key !== 'Enter' && event.key !== ' ') return
      event.preventDefault()
      onPress()
    },
  }
}
