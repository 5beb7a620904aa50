import '@core/Testing/patience'
import { render, screen } from '@testing-library/react-native'
import { lazy, Suspense } from 'react'
import { Text } from 'react-native'
import { Portal } from './Portal'
import { PortalHost } from './PortalHost'

test('a portal stays mounted while the code of its content loads', async () => {
  const Late = lazy(async () => ({ default: () => <Text>It came</Text> }))
  await render(
    <Suspense>
      <PortalHost />
      <Portal>
        <Late />
      </Portal>
    </Suspense>,
  )
  expect(await screen.findByText('It came')).toBeTruthy()
})
