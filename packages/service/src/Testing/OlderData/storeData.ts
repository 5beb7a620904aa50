import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { findOrAddPicture } from '../../Notes/pictures.ts'
import { createTestStudent, DAY, type TestStudent } from '../createTestStudent.ts'
import { startTestService } from '../startTestService.ts'
import { askPeople } from './askPeople.ts'

/**
 * Stores what a teacher and a pupil have made, and what this version answers about it. Run it when a release stores
 * something new, and name the month:
 *
 *     npx node packages/service/src/Testing/OlderData/storeData.ts 2027-01 && npm run format
 */
const path = join(import.meta.dirname, process.argv[2] ?? 'new')

/** Notes, each with a search that finds it. */
const SIGNS = {
  '−5°': '-5°',
  'The 5′ end': "5' end",
  'An X\u2011ray': 'x-ray',
  'l’œuf': "l'oeuf",
  étudier: 'etudier',
  كِتَابٌ: 'كتاب',
  '<ruby>漢字<rt>かんじ</rt></ruby>を読む': 'かんじ',
  '10<sup>-3</sup>': '10⁻³',
  '$$\\ce{CH4}$$': 'CH4',
  'caf&eacute;': 'café',
  '{{c1::Paris}} and {{c2::Rome}}': 'paris and rome',
}

let service = await startTestService()
const teacher = await createTestStudent(service)
const pupil = await createTestStudent(service)
const user = { email: 'teacher@example.com', password: 'danube-1' }
teacher.token = (await teacher.send('POST', 'authentication/register_with_email_and_pass', { user })).token

async function study(student: TestStudent, deckId: number, ...grades: string[]) {
  for (const grade of grades) {
    const [{ card }] = (await student.getNextCards(deckId, student.now)).cards
    await student.answer(deckId, student.now, card.id, grade)
  }
}

async function share(name: string, link: string, isOpen: boolean) {
  const id = await teacher.createDeck(name)
  await teacher.addNotes(id, 3)
  await teacher.send('PUT', `decks/${id}`, { deck: { sharing_enabled: isOpen } })
  service.db.prepare('UPDATE decks SET sharing_token = ? WHERE id = ?').run(link, id)
  return id
}

const signs = await teacher.createDeck('Signs')
for (const front of Object.keys(SIGNS)) await teacher.addNote(signs, { front })
const load = () => ({ type: 'image/png', width: 1, height: 1, data: new Uint8Array() })
const picture = findOrAddPicture(service.db, { userId: teacher.id, key: 'leg', load })
const mask = { x: 0, y: 0, width: 1, height: 1, angle: 0 }
const masks = ['Femur', 'Tibia'].map((back, index) => ({ ...mask, group: index + 1, back }))
const attachments = { front_side: [{ id: picture?.id, io: { hideAll: false, masks } }] }
await teacher.addNote(signs, { front: 'Leg', back: '', attachments })
await teacher.addNotes(await teacher.createDeck('Nested', { parent_id: signs }), 1)
await study(teacher, signs, 'good', 'easy', 'hard', 'again', 'good')
teacher.now += DAY
await study(teacher, signs, 'good', 'good', 'easy', 'good', 'easy')
const [newest] = await teacher.send('GET', `notes?deck_id=${signs}`)
await teacher.send('POST', 'notes/bulk_freeze', { ids: [newest.id], deck_id: signs })
const archived = await teacher.createDeck('Archived')
await teacher.request('POST', `decks/${archived}/archive`)

// Links from before 2027 can end with these signs.
const LINKS = { open: 'in-use-', closed: 'copied-for-the-next-lesson_' }
const shared = await share('Shared', LINKS.open, true)
await share('Not shared yet', LINKS.closed, false)
await pupil.send('POST', 'deck_collaborators', { user_id: pupil.id, sharing_token: LINKS.open })
await study(pupil, shared, 'good', 'again')

// The service ends before it has begun this work.
service.db.exec(`
  CREATE TRIGGER wait AFTER INSERT ON jobs BEGIN UPDATE jobs SET status = 'waiting' WHERE id = new.id; END`)
const filled = await teacher.createDeck('Filled')
const words = ['Hund', 'Katze', 'Maus'].map(front_side => ({ front_side, back_side: '' }))
await teacher.send('POST', 'notes/bulk_create', { deck_id: filled, import_data: words })
const selection = { ids: [newest.id], deck_id: signs, destination_deck_id: filled }
await teacher.send('POST', 'notes/bulk_duplicate', selection)
await teacher.request('POST', `decks/${signs}/duplicate?keep_progress=true`)
service.db.exec(`DROP TRIGGER wait; UPDATE jobs SET status = 'running'`)
await service.stop()
writeFileSync(`${path}.sqlite.gz`, gzipSync(readFileSync(join(service.dataFolder, 'service.sqlite'))))

const toQuestions = (...paths: string[]) => Object.fromEntries(paths.map(path => [path, undefined]))
const links = Object.values(LINKS).map(link => `v2/decks/${link}`)
const searches = [...Object.values(SIGNS), 'tibia'].map(
  text => `notes?deck_id=${signs}&query=${encodeURIComponent(text)}`,
)
const notes = `notes?deck_id=${signs}&sort_by=created_at&order=ASC`
const days = 'streaks?start_date=2026-03-01&end_date=2026-03-31'

service = await startTestService({ dataFolder: service.dataFolder })
const answered = await askPeople(service, {
  now: teacher.now,
  people: [
    {
      signIn: { path: 'authentication/login_with_provider', body: { provider: 'email', ...user } },
      answers: toQuestions('decks', 'decks/archived', days, notes, ...searches, ...links),
    },
    { signIn: { path: 'tokens/validate', token: pupil.token }, answers: toQuestions('decks', ...links) },
  ],
})
await service.close()
writeFileSync(`${path}.json`, JSON.stringify(answered))
