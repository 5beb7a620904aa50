import { createShakeFilter } from './createShakeFilter'

const still = { x: 0, y: 0, z: 1 }
const left = { x: -3, y: 0, z: 1 }
const right = { x: 3, y: 0, z: 1 }

test.each([
  ['a shake', [left, right, left, right], 80, 1],
  ['a long shake', [left, right, left, right, left, right, left, right], 80, 1],
  ['a fall', [still, right, right, right, right, still], 80, 0],
  ['steps', [left, right, left, right], 600, 0],
])('tells what a shake is: %s', (_name, movements, pause, shakes) => {
  const onShake = jest.fn()
  const feel = createShakeFilter(onShake)
  movements.forEach((movement, index) => {
    feel(movement, 10_000 + index * pause)
  })
  expect(onShake).toHaveBeenCalledTimes(shakes)
})
