import { find } from './find'
import { expect, test } from './fixtures'
import { startAsGuest } from './startAsGuest'

test.use({ expectedConsoleErrors: [/ERR_INTERNET_DISCONNECTED/] })

test('the app starts anew in the language that is chosen, and keeps it', async ({ page }) => {
  await startAsGuest(page)
  await page.getByTestId('tab_bar_settings').click()
  await find(page, 'settings_screen_language_cell').click()
  // Offline the restart would end on the browser's error page.
  await page.context().setOffline(true)
  await page.getByRole('radio', { name: '日本語' }).click()
  await page.getByRole('button', { name: 'Got it', exact: true }).click()
  await page.context().setOffline(false)
  const restart = page.waitForEvent('load')
  await page.getByRole('radio', { name: '日本語' }).click()
  await restart
  await expect(page.getByText('カードを作成')).toBeVisible()
  await page.reload()
  await expect(page.getByText('カードを作成')).toBeVisible()
})
