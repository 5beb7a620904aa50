import type { ToastCloseReason, ToastData } from './Toast'
import { ToastList } from './ToastList'

function createList() {
  const log: string[] = []
  const list = new ToastList(() => log.push('haptic'))
  const show = (title: string, data: Partial<ToastData> = {}) =>
    list.show({ title, onClose: (reason: ToastCloseReason) => log.push(`${title}: ${reason}`), ...data })
  const getTitles = () => list.getEntries().map(entry => entry.data.title)
  const getKey = (title: string) => list.getEntries().find(entry => entry.data.title === title)?.key ?? -1
  return { list, log, show, getTitles, getKey }
}

it('shows ten toasts that arrive in one moment, each with an id of its own', () => {
  const { list, show, getTitles } = createList()
  const titles = Array.from({ length: 10 }, (_, index) => `Toast ${index}`)
  for (const title of titles) show(title)

  expect(getTitles()).toEqual(titles)
  expect(list.getEntries().some(entry => entry.closeReason)).toBe(false)
})

it('replaces a toast by a new one with its id', () => {
  const { list, log, show, getTitles, getKey } = createList()
  show('old', { id: 'note_created', timeout: 1000 })
  show('new', { id: 'note_created', timeout: 1000 })
  expect(getTitles()).toEqual(['old', 'new'])

  list.finish(getKey('old'))
  expect(getTitles()).toEqual(['new'])
  expect(log).toEqual(['haptic', 'haptic', 'old: duplicate'])
})

it.each([
  [null, ['first'], 1],
  [0, ['first', 'second'], 2],
])('of two toasts with the same id and the time-out %s, shows %j', (timeout, titles, haptics) => {
  const { log, show, getTitles } = createList()
  show('first', { id: 'soft-update', timeout })
  show('second', { id: 'soft-update', timeout })
  expect(getTitles()).toEqual(titles)
  expect(log).toHaveLength(haptics)
})

it('tells each toast once why it was closed, with the first reason', () => {
  const { list, log, show, getTitles, getKey } = createList()
  show('hidden', { id: 'a' })
  show('pressed')
  list.close(getKey('pressed'), 'cta')
  list.close(getKey('pressed'), 'timeout')
  list.finish(getKey('pressed'))
  list.hide('a')
  list.hide('a')

  expect(getTitles()).toEqual([])
  expect(log.slice(2)).toEqual(['pressed: cta', 'hidden: manual'])
})
