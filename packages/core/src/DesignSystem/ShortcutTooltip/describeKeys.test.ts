import { SHORTCUTS_DATA_MAP } from '../KeyboardShortcuts/shortcutsData'
import { describeKeys } from './describeKeys'

it.each([
  ['bold', '[⌘] + [B]'],
  ['close', '[Esc]'],
  ['cloze', 'Type {{ or select text and [⇧] + [[]'],
  ['io_zoom', 'Hold [⌘] + [↑] or [↓]'],
] as const)('%s reads %s', (type, expected) => {
  const parts = describeKeys(SHORTCUTS_DATA_MAP[type])
  expect(parts.map(part => ('key' in part ? `[${part.key}]` : part.text)).join('')).toBe(expected)
})
