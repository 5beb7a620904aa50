import { convertOcclusion } from './convertOcclusion.ts'

test('a turned mask covers the same place: its upper left corner stays where it is', () => {
  const field = '{{c1::image-occlusion:rect:left=.5:top=.5:width=.2:height=.1:angle=90}}'
  const [mask] = convertOcclusion(field, { width: 1000, height: 1000 }).masks
  // Turned about its centre, it reaches from 400, 500 to 500, 700.
  expect(mask).toMatchObject({ x: 350, y: 550, width: 200, height: 100, angle: 90 })
})
