import type { Page } from '@playwright/test'
import { find } from './find'
import { expect, test } from './fixtures'
import { startAsGuest } from './startAsGuest'

test.use({ expectedConsoleErrors: [/status of 404/] })

/** The update removes the old scripts, and the entry page names new ones. */
async function updateApp(page: Page) {
  let isReloaded = false
  page.on('request', request => {
    isReloaded ||= request.isNavigationRequest()
  })
  await page.route('**/_expo/**', route => (isReloaded ? route.continue() : route.fulfill({ status: 404 })))
  await page.route('/', route =>
    route.fulfill({ body: '<script src="/_expo/static/js/web/index-next.js"></script>' }),
  )
}

test('a page from before an update loads the new app for a screen that it lacks', async ({ page }) => {
  await startAsGuest(page)
  await page.getByTestId('tab_bar_settings').click()
  await find(page, 'settings_screen_language_cell').waitFor()
  await updateApp(page)

  const reload = page.waitForEvent('load')
  await page.getByText('Appearance', { exact: true }).click()
  await reload
  await expect(page).toHaveURL(/\/settings\/appearance$/)
  await expect(page.getByRole('heading', { name: 'Appearance' })).toBeVisible()
})

test('a list that was typed before an update still becomes cards', async ({ page }) => {
  await startAsGuest(page)
  const nextScreen = page.waitForResponse('**/ImportCardsResultScreen-*.js')
  await find(page, 'import_paste').click()
  await nextScreen
  await updateApp(page)

  await find(page, 'text_input_paste_note_text').fill('Maus,mouse')
  await find(page, 'paste_note_create').click()
  await expect(page.getByText('mouse', { exact: true })).toBeVisible()
})
