import { find } from './find'
import { expect, test } from './fixtures'
import { startAsGuest } from './startAsGuest'

const WEEKS_AGO = 46 * 24 * 60 * 60

test('a user who comes back after weeks is greeted once, also at the address of the decks', async ({
  page,
}) => {
  await startAsGuest(page)
  await expect(page).toHaveURL('/decks')
  await page.evaluate(
    time => localStorage.setItem('SyncStorage_kLastLaunchTimestamp', String(time)),
    Math.floor(Date.now() / 1000) - WEEKS_AGO,
  )
  await page.goto('/decks')
  await expect(page.getByRole('heading', { name: 'Welcome back!' })).toBeVisible()
  await find(page, 'get_started').click()
  await expect(page).toHaveURL('/decks')
  await page.reload()
  await expect(page.getByTestId('tab_bar_settings')).toBeVisible()
})
