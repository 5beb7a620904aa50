import { spawnSync } from 'node:child_process'
import { existsSync, mkdtempSync, readdirSync, rmSync, statfsSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { openDatabase } from '../Database/openDatabase.ts'
import { createTestStudent, MORNING } from '../Testing/createTestStudent.ts'
import { createTestZip } from '../Testing/createTestZip.ts'
import { importTestFile } from '../Testing/importTestFile.ts'
import { startTestService } from '../Testing/startTestService.ts'
import { waitUntil } from '../Testing/waitUntil.ts'

const disk = mkdtempSync(join(tmpdir(), 'tavo-disk-'))
/** Only root can mount a small disk for the test. */
const hasDisk = spawnSync('mount', ['-t', 'tmpfs', '-o', 'size=16m', 'tmpfs', disk]).status === 0

afterAll(() => {
  // Files that a failed test has left open stay readable until they are closed.
  if (hasDisk) spawnSync('umount', ['--lazy', disk])
  rmSync(disk, { recursive: true })
})

const filling = join(disk, 'filling')

function fillDisk() {
  for (const size of [1024 * 1024, 4096]) {
    try {
      while (true) writeFileSync(filling, Buffer.alloc(size), { flag: 'a' })
    } catch {
      // By now the disk has no room for another such piece.
    }
  }
}

const MB = 1024 * 1024

/** Makes the disk so large that this much is free beyond what is kept for notes and grades. */
function leaveRoom(megabytes: number) {
  const { blocks, bfree, bsize } = statfsSync(disk)
  const size = (blocks - bfree) * bsize + (1024 + megabytes) * MB
  spawnSync('mount', ['-o', `remount,size=${size}`, disk])
}

const testOnDisk = hasDisk ? test : test.skip

testOnDisk(
  'on a full disk, a data folder without a reserve is opened if old speech clips can be deleted',
  async () => {
    const dataFolder = join(disk, 'older')
    await (await startTestService({ dataFolder })).stop()
    rmSync(join(dataFolder, 'reserve'))
    const clip = join(dataFolder, 'speech', 'clip.wav')
    writeFileSync(clip, Buffer.alloc(1024 * 1024))
    const report = jest.spyOn(console, 'error').mockImplementation(() => {})
    fillDisk()
    await (await startTestService({ dataFolder })).stop()
    expect(existsSync(clip)).toBe(false)

    rmSync(join(dataFolder, 'reserve'))
    fillDisk()
    expect(() => openDatabase(dataFolder)).toThrow('The disk is full')
    report.mockRestore()
    rmSync(filling)
    rmSync(dataFolder, { recursive: true })
  },
)

testOnDisk(
  'while the disk is nearly full, notes and grades are saved, and files and copies refused',
  async () => {
    const service = await startTestService({ dataFolder: join(disk, 'nearly') })
    const student = await createTestStudent(service)
    const deck = await student.createDeck()
    await student.addNotes(deck, 1)
    const { cards } = await student.getNextCards(deck, MORNING)
    expect((await student.answer(deck, MORNING, cards[0].card.id, 'good')).status).toBe(200)

    const order = { email: 'me@example.org', deck_id: deck, include_progress: false }
    const file = new FormData()
    file.append('file', new Blob(['cards']), 'Anatomy.apkg')
    const answers = [
      await student.request('POST', 'deck_imports/upload_url', { original_filename: 'Anatomy.apkg' }),
      await student.request('POST', `decks/${deck}/duplicate`),
      await student.request('POST', 'deck_exports', order),
      await student.request('GET', `deck_exports/csv/${deck}`),
      await fetch(`${service.address}/deck_imports`, {
        method: 'POST',
        headers: { Authorization: `Bearer ${student.token}` },
        body: file,
      }),
    ]
    expect(answers.map(({ status }) => status)).toEqual(Array(answers.length).fill(507))
    await service.close()
  },
)

testOnDisk(
  'on a full disk the service starts, people read and study, and exports arrive once there is room',
  async () => {
    const dataFolder = join(disk, 'data')
    const prepared = await startTestService({ dataFolder })
    const student = await createTestStudent(prepared)
    const deck = await student.createDeck()
    await student.addNotes(deck, 10)
    const addExport = prepared.db.prepare(`
    INSERT INTO exports (key, user_id, deck_id, format, file_name, email, address, expires_at)
    VALUES (?, ?, ?, 'ofc', 'Deck.ofc', ?, 'http://localhost', ?)`)
    addExport.run('run out', student.id, deck, null, 1)
    addExport.run('interrupted', student.id, deck, 'me@example.org', 2 ** 40)
    await prepared.stop()

    const report = jest.spyOn(console, 'error').mockImplementation(() => {})
    fillDisk()
    const full = await startTestService({ dataFolder })
    const request = (method: string, path: string, body?: unknown) =>
      full.request(method, path, { token: student.token, now: student.now, body })
    const { data } = await request(
      'GET',
      `v2/learning/cards?deck_id=${deck}&limit=7&learn_session_start_timestamp=1`,
    )
    expect(data.cards).toHaveLength(7)
    expect((await request('GET', 'decks')).data.decks).toHaveLength(1)
    expect(
      (await request('POST', 'decks', { deck: { name: 'x'.repeat(100) } })).status,
    ).toBeGreaterThanOrEqual(500)
    await waitUntil(() => report.mock.calls.some(([text]) => text === 'The exports have stopped'))
    await full.stop()
    report.mockRestore()

    rmSync(filling)
    leaveRoom(10)
    const roomy = await startTestService({ dataFolder })
    await waitUntil(() => readdirSync(join(dataFolder, 'outbox')).length === 1)
    await roomy.close()
  },
)

testOnDisk('what is larger than it seemed stops before it takes the room of notes and grades', async () => {
  leaveRoom(1000)
  const dataFolder = join(disk, 'growing')
  const service = await startTestService({ dataFolder })
  const student = await createTestStudent(service)
  const decks = [{ id: 1, parentId: null, name: 'Book' }]
  const fields = { front_side: 'word '.repeat(19_000), back_side: '' }
  const note = JSON.stringify({ deckId: 1, fields, attachments: {}, isReversed: false })
  const file = await createTestZip({
    'manifest.json': JSON.stringify({ format: 'tavo-deck', version: 1, decks }),
    'notes.jsonl': `${note}\n`.repeat(300),
  })
  const [book] = (await importTestFile(service, student, 'Book.ofc', file)).data.decks
  await student.waitForJobs()

  const report = jest.spyOn(console, 'error').mockImplementation(() => {})
  /** The database's log would become shorter by itself, at any moment. */
  const leaveLittleRoom = async () => {
    const shorten = service.db.prepare('PRAGMA wal_checkpoint(TRUNCATE)')
    await waitUntil(() => shorten.get()?.busy === 0)
    leaveRoom(10)
  }
  await leaveLittleRoom()
  expect((await importTestFile(service, student, 'Book.ofc', file)).status).toBe(507)
  await leaveLittleRoom()
  expect((await student.request('GET', `deck_exports/csv/${book.id}`)).status).toBe(507)
  await leaveLittleRoom()
  expect((await student.request('POST', `decks/${book.id}/duplicate`)).status).toBe(204)
  await waitUntil(() => report.mock.calls.some(([text]) => text === 'The job "duplicate_deck" failed'))
  report.mockRestore()
  await student.addNote(await student.createDeck('Notes'))
  // The copy has ended, and holds up nothing that makes room.
  expect((await student.request('DELETE', `decks/${book.id}`)).status).toBe(204)
  await service.close()
})
