import type { Page } from '@playwright/test'

/** The visible card's page. It is a frame within a frame, beside those of the next cards. */
export const findCard = (page: Page) =>
  page.frameLocator('iframe[title="CardView"]').frameLocator('iframe:not([inert])').locator('body')
