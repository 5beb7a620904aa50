import { find } from './find'
import { expect, test } from './fixtures'
import { startAsGuest } from './startAsGuest'

test.use({ viewport: { width: 390, height: 844 }, permissions: ['notifications'] })

for (const isOpened of [true, false]) {
  test(`people who leave without a deck are reminded until they have ${isOpened ? 'opened' : 'seen'} the reminder`, async ({
    page,
  }) => {
    // The browser of the journeys shows no notifications, so each becomes a button.
    await page.addInitScript(() => {
      window.Notification = class extends Notification {
        constructor(title: string, options?: NotificationOptions) {
          super(title, options)
          const button = document.createElement('button')
          button.textContent = title
          button.onclick = event => {
            button.remove()
            this.onclick?.(event)
          }
          document.body.append(button)
        }
      }
    })
    const setHidden = (isHidden: boolean) =>
      page.evaluate(
        state => {
          Object.defineProperty(document, 'visibilityState', { configurable: true, value: state })
          document.dispatchEvent(new Event('visibilitychange'))
        },
        isHidden ? 'hidden' : 'visible',
      )
    const reminder = page.getByRole('button', { name: 'Searching for something specific?' })

    await page.clock.install()
    await startAsGuest(page, '/?device=ios')
    // The app asks for the permission a moment after it has shown the decks.
    await page.clock.runFor(5000)
    await find(page, 'tab_bar_settings').click()

    await setHidden(true)
    await page.clock.fastForward('14:00')
    await setHidden(false)
    await page.clock.fastForward('14:00')
    await expect(reminder).toHaveCount(0)

    await setHidden(true)
    await page.clock.fastForward('15:01')
    if (isOpened) await reminder.dispatchEvent('click')
    else await reminder.evaluate(button => button.remove())
    await setHidden(false)
    await expect(find(page, isOpened ? 'tab_bar_decks' : 'tab_bar_settings')).toHaveAttribute(
      'aria-selected',
      'true',
    )

    await setHidden(true)
    await page.clock.fastForward('15:01')
    await expect(reminder).toHaveCount(0)
  })
}
