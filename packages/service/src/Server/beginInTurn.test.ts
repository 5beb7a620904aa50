import { once } from 'node:events'
import { connect } from 'node:net'
import { startTestService, type TestService } from '../Testing/startTestService.ts'

let service: TestService
beforeAll(async () => {
  service = await startTestService()
})
afterAll(() => service.close())

const REQUEST = 'GET /api/library/search/popular HTTP/1.1\r\nHost: a\r\n'

async function openConnection() {
  const socket = connect(Number(new URL(service.address).port))
  // The service has taken the connection when it answers.
  socket.write(`${REQUEST}\r\n`)
  await once(socket, 'data')
  return socket
}

test('a connection on which a thousand requests wait is closed', async () => {
  const connection = await openConnection()
  connection.write(`${REQUEST}\r\n`.repeat(1000))
  await once(connection, 'close')
})

test.each([
  ['in one packet', 1, 100],
  ['on as many connections', 100, 1],
])('a hundred requests %s do not keep others waiting', async (_, connectionsCount, requestsCount) => {
  const connections = await Promise.all(Array.from({ length: connectionsCount }, openConnection))
  const other = await openConnection()
  const closings = connections.map(connection => once(connection, 'close'))
  let answersCount = 0
  for (const connection of connections) {
    connection.on('data', data => {
      answersCount += String(data).split('HTTP/1.1 200').length - 1
    })
    connection.write(`${`${REQUEST}\r\n`.repeat(requestsCount - 1)}${REQUEST}Connection: close\r\n\r\n`)
  }
  other.write(`${REQUEST}X-Forwarded-For: 203.0.113.9\r\n\r\n`)
  await once(other, 'data')
  expect(answersCount).toBeLessThan(50)
  await Promise.all(closings)
})
