import { convertOcclusion } from './convertOcclusion.ts'

test.each([
  // Turned about its centre, it reaches from 400, 500 to 500, 700.
  {
    name: 'turned by 90°',
    shape: 'rect:left=.5:top=.5:width=.2:height=.1:angle=90',
    mask: { x: 350, y: 550, width: 200, height: 100, angle: 90 },
  },
  {
    name: 'turned by 30°',
    shape: 'rect:left=.5:top=.5:width=.2:height=.1:angle=30',
    mask: { x: 462, y: 543, width: 200, height: 100, angle: 30 },
  },
  {
    name: 'a polygon',
    shape: 'polygon:points=.3,.5 .1,.2 .4,.3',
    mask: { x: 100, y: 200, width: 300, height: 300 },
  },
])('a mask covers the same place as in the file: $name', ({ shape, mask }) => {
  const field = `{{c1::image-occlusion:${shape}}}`
  expect(convertOcclusion(field, { width: 1000, height: 1000 }).masks).toMatchObject([mask])
})
