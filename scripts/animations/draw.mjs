// Draws the animations of the interface kit: node scripts/animations/draw.mjs
import { writeFileSync } from 'node:fs'
import { createAIMorphStar } from './aiMorphStar.mjs'
import { createDog } from './dog.mjs'

const KIT = new URL('../../packages/core/src/DesignSystem/', import.meta.url)

const round = (_, value) => (typeof value === 'number' ? Math.round(value * 1000) / 1000 : value)

function save(name, drawn) {
  writeFileSync(new URL(`${name}.generated.json`, KIT), JSON.stringify(drawn, round))
}

save(
  'Loaders/AILoader/animations/AIMorphStarLight',
  createAIMorphStar(['#00B2FF', '#3347FF', '#FF306B', '#FF9B23']),
)
save(
  'Loaders/AILoader/animations/AIMorphStarDark',
  createAIMorphStar(['#6AD3FF', '#8C98FF', '#FF7CA2', '#FFC069']),
)
save('Alert/Dog', createDog())
