import { IS_WEB } from '@core/Platform/Flags'

/** What lets the keyboard reach and press a text in a browser; phones need nothing. */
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
