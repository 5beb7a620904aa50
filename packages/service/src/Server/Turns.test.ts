import { Turns } from './Turns.ts'

const staying = new AbortController().signal

/** Users are named by a letter, and their requests by a number. */
function createTurns({ atOnce = 1, forEach = 1, mostUsers = 9 } = {}) {
  const turns = new Turns({ atOnce, forEach, mostUsers })
  const begun: string[] = []
  const ends: (() => void)[] = []
  return {
    begun,
    async take(name: string, signal = staying, isPatient = false) {
      const end = await turns.take({ userId: name.charCodeAt(0), signal, isPatient })
      begun.push(name)
      ends.push(end)
    },
    async endFirst() {
      ends.shift()?.()
      await new Promise(setImmediate)
    },
  }
}

test.each([
  ['one at a time', { atOnce: 1, forEach: 1 }, ['A1', 'B1', 'C1', 'A2', 'B2', 'A3']],
  ['two at a time, each of another user', { atOnce: 2, forEach: 1 }, ['A1', 'B1', 'C1', 'A2', 'B2', 'A3']],
  ['two at a time, also of one user', { atOnce: 2, forEach: 2 }, ['A1', 'A2', 'B1', 'C1', 'A3', 'B2']],
])('%s: users take turns', async (_name, limits, order) => {
  const { begun, take, endFirst } = createTurns(limits)
  for (const name of ['A1', 'A2', 'A3', 'B1', 'B2', 'C1']) take(name)
  for (let count = 0; count < order.length; count++) await endFirst()
  expect(begun).toEqual(order)
})

test('users who have gone are passed over', async () => {
  const { begun, take, endFirst } = createTurns()
  const leaving = new AbortController()
  take('A1')
  const left = take('B1', leaving.signal)
  take('C1')
  leaving.abort()
  await expect(left).rejects.toThrow()
  await endFirst()
  expect(begun).toEqual(['A1', 'C1'])
})

test('when many users wait, the next one hears so at once, and a patient one waits', async () => {
  const { begun, take, endFirst } = createTurns({ mostUsers: 2 })
  for (const name of ['A1', 'B1', 'B2', 'B3', 'C1']) take(name)
  await expect(take('D1')).rejects.toThrow('Many people are waiting')
  take('E1', staying, true)
  for (let count = 0; count < 4; count++) await endFirst()
  expect(begun).toEqual(['A1', 'B1', 'C1', 'E1'])
})
