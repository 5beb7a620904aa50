import { act, renderHook } from '@testing-library/react-native'
import { Dimensions } from 'react-native'
import { useTextZoom } from './useTextZoom'

test('open cards and editors follow the text size of the phone', async () => {
  const { result } = await renderHook(useTextZoom)
  const sizes = [
    [1.15, 115],
    [2, 200],
  ] as const
  for (const [fontScale, percent] of sizes) {
    const window = { ...Dimensions.get('window'), fontScale }
    await act(async () => Dimensions.set({ window, screen: window }))
    expect(result.current).toBe(percent)
  }
})
