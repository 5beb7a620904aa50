import { fireEvent, render, screen } from '@testing-library/react-native'
import { getStrokePath } from './Drawing'
import { DrawingSurface } from './index.tsx'

test('on Android, a stroke follows one finger, and a touch that the device takes back leaves none', async () => {
  const onHistoryChange = jest.fn()
  const brush = { color: 'red', opacity: 1, width: 4 }
  await render(<DrawingSurface brush={brush} isToolbarVisible onHistoryChange={onHistoryChange} />)
  const touch = (event: string, identifier = 0, locationX = 0) =>
    fireEvent(screen.getByTestId('drawing_surface'), event, {
      nativeEvent: { identifier, locationX, locationY: 0 },
    })
  await touch('responderGrant')
  await touch('responderTerminate')
  expect(onHistoryChange).not.toHaveBeenCalled()

  await touch('responderGrant', 0, 10)
  await touch('responderMove', 1, 500)
  await touch('responderMove', 0, 20)
  await touch('responderRelease')
  const stroke = getStrokePath([10, 20].map(x => ({ x, y: 0 })))
  expect(JSON.stringify(screen.toJSON())).toContain(`"d":"${stroke}"`)
})
