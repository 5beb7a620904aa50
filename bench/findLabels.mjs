import { readFileSync } from 'node:fs'
import { findLabels } from '../packages/service/src/PictureReading/findLabels.ts'
import { median } from './lib/median.mjs'

const ROUNDS = 5
const PLATE = new URL('../packages/service/src/PictureReading/Testing/heart.png', import.meta.url)

/** A user waits for the masks: the first time also for the reader to load. */
export async function measureFindLabels() {
  const plate = readFileSync(PLATE)
  const times = []
  for (let round = 0; round < ROUNDS; round++) {
    const start = performance.now()
    await findLabels(plate)
    times.push(performance.now() - start)
  }
  const [first, ...others] = times
  return [
    { name: 'Finding the 30 labels of a plate, the first time', value: first, unit: 'ms', aim: 3000 },
    { name: '  and again', value: median(others), unit: 'ms', aim: 3000 },
  ]
}
