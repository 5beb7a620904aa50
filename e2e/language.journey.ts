import { find } from './find'
import { expect, test } from './fixtures'
import { startAsGuest } from './startAsGuest'

test('the app starts anew in the language that is chosen, and keeps it', async ({ page }) => {
  await startAsGuest(page)
  await page.getByTestId('tab_bar_settings').click()
  await find(page, 'settings_screen_language_cell').click()
  const restart = page.waitForEvent('load')
  await page.getByRole('radio', { name: '日本語' }).click()
  await restart
  await expect(page.getByText('カードを作成')).toBeVisible()
  await page.reload()
  await expect(page.getByText('カードを作成')).toBeVisible()
})
