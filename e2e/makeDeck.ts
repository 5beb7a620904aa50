import type { Page } from '@playwright/test'
import { find } from './find'

/** Makes a deck from the home screen, and opens it. */
export async function makeDeck(page: Page, name: string) {
  await find(page, 'add_deck_button')
    .or(find(page, 'decks_list_empty_placeholder_create_deck_button'))
    .click()
  await page.getByPlaceholder('Deck name', { exact: true }).fill(name)
  await page.keyboard.press('Enter')
  await find(page, 'notes_list_add_note_button').waitFor()
}
