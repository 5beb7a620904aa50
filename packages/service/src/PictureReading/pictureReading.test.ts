import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { createTestStudent, type TestStudent } from '../Testing/createTestStudent.ts'
import { startTestService, type TestService } from '../Testing/startTestService.ts'
import { findLabelsInThread } from './readInThread.ts'
import { createSpecks } from './Testing/createSpecks.ts'

const readFixture = (name: string) => readFileSync(join(import.meta.dirname, 'Testing', name))

type Label = { name: string; x: number; y: number; anchor: string; rows: number }

/** The texts of the drawing, each with the point where it is attached. */
const LABELS: Label[] = Array.from(
  readFixture('heart.svg')
    .toString()
    .matchAll(/<text x="(\d+)" y="(\d+)" .*text-anchor="(\w+)".*?>(.+)<\/text>/g),
  ([, x, y, anchor = '', name = '']) => ({
    name: name.replace(/<.*?>/g, ' ').trim(),
    x: Number(x),
    y: Number(y),
    anchor,
    rows: Math.max(1, name.split('<tspan').length - 1),
  }),
)

type Rect = { x: number; y: number; width: number; height: number }

/** The box begins or ends where the text does, and is as high as its rows. */
function checkCovers({ x, width, y, height }: Rect, label: Label) {
  const [left, right, top, bottom] = [x * 1200, (x + width) * 1200, y * 900, (y + height) * 900]
  const edge = { start: left, end: right, middle: (left + right) / 2 }[label.anchor] ?? 0
  const middle = label.y - 6
  return Math.abs(edge - label.x) < 8 && top < middle && bottom > middle && bottom - top < label.rows * 30
}

let service: TestService
let student: TestStudent
beforeAll(async () => {
  service = await startTestService()
  student = await createTestStudent(service)
})
afterAll(() => service.close())

const find = (picture: Buffer) =>
  student.request('POST', 'ai/image_occlusion', { base64: picture.toString('base64') })

test.each([
  ['as it was drawn', 'heart.png'],
  ['taken by a camera on its side', 'heartTurned.jpg'],
])('finds the labels of a plate, %s', async (_name, file) => {
  expect(LABELS).toHaveLength(30)
  const { data } = await find(readFixture(file))
  const found = LABELS.filter(label => data.rects.some((rect: Rect) => checkCovers(rect, label)))
  expect(found.length).toBeGreaterThanOrEqual(27)
  // Each label is one box, and little else is taken for one.
  expect(data.rects.length).toBeLessThanOrEqual(found.length + 2)
})

/** The labels of each plate, with their middle as fractions of its width and height. */
const PLATES: Record<string, [name: string, x: number, y: number][]> = JSON.parse(
  readFixture('plates.json').toString(),
)
// Phones send pictures from the web in this format.
PLATES['turned.webp'] = PLATES['turned.png'] ?? []

test.each(Object.entries(PLATES))('finds what stands on %s, and nothing else', async (file, labels) => {
  const { data } = await find(readFixture(file))
  const listNames = (rect: Rect) =>
    labels.flatMap(([name, x, y]) =>
      rect.x < x && rect.x + rect.width > x && rect.y < y && rect.y + rect.height > y ? name : [],
    )
  const found: string[][] = data.rects.map(listNames)
  // Each mask lies over one label.
  expect(found.filter(names => names.length !== 1)).toEqual([])
  expect(new Set(found.flat()).size).toBeGreaterThanOrEqual(labels.length - 1)
})

test('a broken file does not disturb the reading of others', async () => {
  const plate = readFixture('heart.png')
  const [broken, text, whole] = await Promise.all([
    find(plate.subarray(0, 4000)),
    find(Buffer.from('no picture')),
    find(plate),
  ])
  expect([broken.status, text.status, whole.status]).toEqual([422, 422, 200])
})

test('nobody waits for the pictures full of specks that another user sends', async () => {
  const leaving = new AbortController()
  const body = JSON.stringify({ base64: createSpecks().toString('base64') })
  const others = [1, 2, 3].map(() =>
    fetch(`${service.address}/ai/image_occlusion`, {
      method: 'POST',
      headers: { Authorization: `Bearer ${student.token}` },
      body,
      signal: leaving.signal,
    }),
  )
  const guest = await createTestStudent(service)
  const base64 = readFixture('lettered.png').toString('base64')
  const own = guest.request('POST', 'ai/image_occlusion', { base64 })
  expect((await Promise.race([own, ...others])).status).toBe(200)
  expect((await own).data.rects.length).toBeGreaterThan(0)
  leaving.abort()
  await Promise.allSettled(others)
})

test('a picture that takes too long is given up with a reason', async () => {
  const asker = { userId: 1, signal: new AbortController().signal }
  await expect(findLabelsInThread(createSpecks(), asker, 1000)).rejects.toThrow('This took too long')
})
