import type { AccessibilityActionEvent } from 'react-native'

type Options = {
  name?: string
  options: readonly string[]
  selectedIndex: number
  onStep: (index: number) => void
}
type KeyEvent = { key: string; preventDefault: () => void }

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }]

/** What makes the wheel a slider for screen readers and for the keyboard. */
export function getStepProps({ name, options, selectedIndex, onStep }: Options): object {
  const keys: Record<string, number> = {
    ArrowDown: selectedIndex + 1,
    ArrowUp: selectedIndex - 1,
    Home: 0,
    End: options.length - 1,
  }
  return {
    role: 'slider',
    accessible: true,
    tabIndex: 0,
    'aria-label': name,
    'aria-orientation': 'vertical',
    'aria-valuemin': 0,
    'aria-valuemax': options.length - 1,
    'aria-valuenow': selectedIndex,
    'aria-valuetext': options[selectedIndex],
    accessibilityActions: ACTIONS,
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      onStep(selectedIndex + (nativeEvent.actionName === 'increment' ? 1 : -1)),
    onKeyDown: (event: KeyEvent) => {
      const index = keys[event.key]
      if (index === undefined) return
      event.preventDefault()
      onStep(index)
    },
  }
}
