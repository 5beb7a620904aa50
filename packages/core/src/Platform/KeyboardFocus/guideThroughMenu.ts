const ITEMS = '[role^="menuitem"]:not([aria-disabled="true"])'

export function guideThroughMenu(menu: HTMLElement) {
  const getItems = () => Array.from(menu.querySelectorAll<HTMLElement>(ITEMS))
  const move = (event: KeyboardEvent) => {
    const items = getItems()
    const current = items.findIndex(item => item.matches(':focus'))
    const targets: Record<string, number> = {
      ArrowDown: (current + 1) % items.length,
      ArrowUp: current <= 0 ? items.length - 1 : current - 1,
      Home: 0,
      End: items.length - 1,
    }
    const target = targets[event.key]
    if (target === undefined) return
    event.preventDefault()
    items[target]?.focus()
  }

  getItems()[0]?.focus({ preventScroll: true })
  menu.addEventListener('keydown', move)
  return () => menu.removeEventListener('keydown', move)
}
