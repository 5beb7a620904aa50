import type { Locator } from '@playwright/test'

/** Presses a note until it is selected. */
export async function holdNote(note: Locator) {
  const page = note.page()
  await note.hover()
  await page.mouse.down()
  await page.getByText('1 card selected').waitFor()
  await page.mouse.up()
}
