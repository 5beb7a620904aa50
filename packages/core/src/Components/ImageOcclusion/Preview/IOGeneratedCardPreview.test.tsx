import { render, screen } from '@testing-library/react-native'
import { Image } from 'react-native'
import { IOGeneratedCardPreview } from './IOGeneratedCardPreview'

jest.mock('@core/Config/BuildFlags', () => ({ IS_FOR_AUTOMATED_RUNS: false }))

test('the picture that opens the preview of its card has a name for screen readers and control by voice', async () => {
  jest.spyOn(Image, 'getSize').mockImplementation(() => new Promise(() => {}))
  const mask = { x: 0, y: 0, width: 10, height: 10, angle: 0, group: 1 }
  const occlusion = { masks: [mask], hideAll: false }
  await render(
    <IOGeneratedCardPreview image="file:///heart.png" occlusion={occlusion} mask={mask} onPress={() => {}} />,
  )
  expect(screen.getByRole('button', { name: 'Preview' })).toBeTruthy()
})
