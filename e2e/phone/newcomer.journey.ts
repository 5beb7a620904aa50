import { expect } from '@playwright/test'
import { serviceTest } from '../service'
import { startPhoneApp } from './startPhoneApp'

const test = serviceTest.extend<{ phone: ReturnType<typeof startPhoneApp> }>({
  async phone({ service }, use) {
    const phone = startPhoneApp(service.address)
    await use(phone)
    expect(phone.errors).toEqual([])
  },
})

test('the app of iPhones takes a newcomer to the first grade', async ({ phone, service }) => {
  const getScreen = () => phone.getNames().join('\n')
  const see = (text: string) => expect.poll(getScreen).toContain(text)
  const leave = (text: string) => expect.poll(getScreen).not.toContain(text)
  const press = async (name: string) => {
    await expect.poll(() => phone.press(name) || getScreen()).toBe(true)
  }
  const send = async (path: string, body?: object) => {
    const answer = await fetch(`${service.address}/api/${path}`, {
      method: body ? 'POST' : 'GET',
      body: JSON.stringify(body),
      headers: {
        authorization: `Bearer ${phone.secrets.get('kAccessTokenKey')}`,
        'content-type': 'application/json',
      },
    })
    return answer.json()
  }

  for (const step of ['get_started', 'intro2_yes', 'list_Language Proficiency', 'list_Japanese', 'diff_next'])
    await press(`onboarding_v4_${step}`)
  await press('onboarding_v4_exam_date_next')
  await see('Smart intervals. Set for you.')
  for (const step of ['diff_next', 'review_list_cta', 'completion_next', 'allow_notifications'])
    await press(`onboarding_v4_${step}`)

  await press('bulletin_close_button')
  await press('decks_list_empty_placeholder_create_deck_button')
  await see('Deck name')
  phone.type('Deck name', 'Rivers')
  await press('create_deck_bulletin_cta')
  await see('This deck has no cards')

  // The editor needs the phone's browser: the note comes from another device.
  const [deck] = (await send('decks')).decks
  const note = { template_id: 'basic', deck_id: deck.id, field_attachments_map: {}, reverse: false }
  await send('notes', { note: { ...note, fields: { front_side: 'Nile', back_side: 'Africa' } } })
  await press('back')
  await leave('This deck has no cards')
  await press('home_cell')
  await press('deck_note_cell_more_button')
  await see('Freeze')
  await press('backdrop')

  await press('deck_general_spaced_repetition_request_learn_button')
  await see('What is Spaced repetition?')
  await press('learning_tap_to_show_answer_button')
  await press('learning_answer_button_Good')
  // Right above the grades stands the card.
  await see('Nile\nlearning_answer_button_Again')
  await press('learning_tap_to_show_answer_button')
  await see('Africa\nlearning_answer_button_Again')
  await press('learning_answer_button_Good')
  const [{ id }] = await send(`notes?deck_id=${deck.id}&sort_by=created_at&order=ASC`)
  const readProgress = () => send(`card_progresses/metadata?note_id=${id}&deck_id=${deck.id}`)
  await expect.poll(readProgress).toMatchObject([{ reviewCount: 1 }])

  await press('learning_complete_spaced_repetition_continue_button')
  await see('Completed for today')
  await press('tab_bar_settings')
  await see('You are currently in a guest mode')
})
