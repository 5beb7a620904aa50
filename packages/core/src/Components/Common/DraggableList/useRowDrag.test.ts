import { act, renderHook } from '@testing-library/react-native'
import { useRowDrag } from './useRowDrag'
import { useRowWindow } from './useRowWindow'

const start = { keys: ['one', 'two'], draggingEnabled: true }

test.each<[string, typeof start | undefined]>([
  ['the row is removed', { ...start, keys: ['two'] }],
  ['dragging is disabled', { ...start, draggingEnabled: false }],
  ['the list is removed', undefined],
])('a drag ends when %s', async (_, next) => {
  const frames = new Set<unknown>()
  jest.spyOn(globalThis, 'requestAnimationFrame').mockImplementation(() => {
    frames.add(frames.size + 1)
    return frames.size
  })
  jest.spyOn(globalThis, 'cancelAnimationFrame').mockImplementation(frame => void frames.delete(frame))

  const { result, rerender, unmount } = await renderHook(
    ({ keys, draggingEnabled }: typeof start) => {
      const rows = useRowWindow(keys.map(key => ({ key, section: 'decks' })))
      return useRowDrag({ items: keys, keys, rows, draggingEnabled })
    },
    { initialProps: start },
  )
  await act(() => result.current.controls.begin('one', 20))
  expect(result.current.dragged?.key).toBe('one')
  expect(frames.size).toBe(1)

  await (next ? rerender(next) : unmount())
  expect(frames.size).toBe(0)
  if (next) expect(result.current.dragged).toBeUndefined()
})
