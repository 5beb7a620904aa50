import type { Page } from '@playwright/test'

/** The page of the card stands in a frame within a frame, beside those that are laid out ahead. */
export const findCard = (page: Page) =>
  page.frameLocator('iframe[title="CardView"]').frameLocator('iframe:not([inert])').locator('body')
