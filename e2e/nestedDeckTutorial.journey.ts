import { fillDeck } from './fillDeck'
import { find } from './find'
import { expect, test } from './fixtures'
import { startAsGuest } from './startAsGuest'

test('the story of nested decks goes on by itself, waits while it is held and closes after its end', async ({
  page,
}) => {
  await startAsGuest(page)
  await fillDeck(page, 'Numbers', {})
  await fillDeck(page, 'Colours', {})
  await page.getByText('Learn more').first().click()

  const findSlide = (name: RegExp) => page.getByRole('heading', { name })
  const first = findSlide(/Arrange flashcards/)
  const second = findSlide(/Group decks to learn/)
  const third = findSlide(/Try to group decks/)
  const back = find(page, 'nested_deck_tutorial_bulletin_overlay_left_button')
  const next = find(page, 'nested_deck_tutorial_bulletin_overlay_right_button')
  // Held for longer than a slide takes.
  await next.click({ delay: 11_000 })
  await expect(first).toBeVisible()
  await expect(second).toBeVisible({ timeout: 12_000 })
  await expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuetext', '2/3')
  await back.click()
  await expect(first).toBeVisible()
  await next.click()
  await next.click()
  await expect(third).toBeVisible()
  await next.click()
  await expect(third).toBeHidden()
})
