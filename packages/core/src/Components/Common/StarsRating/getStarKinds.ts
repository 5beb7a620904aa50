type StarKind = 'full' | 'half' | 'empty'

const [HALF, FULL] = [3, 7]

/** How each of the five stars is drawn for a fractional rating. A nearly full star counts as full. */
export function getStarKinds(value: number): StarKind[] {
  const whole = Math.floor(value)
  const tenths = Math.round((value - whole) * 10)
  return [0, 1, 2, 3, 4].map(index => {
    if (index < whole || (index === whole && tenths >= FULL)) return 'full'
    return index === whole && tenths >= HALF ? 'half' : 'empty'
  })
}
