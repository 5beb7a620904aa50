import { enums, number, optional, string, type, union } from 'superstruct'
import { readBody } from '../Server/readBody.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'

const PersonalisationSchema = type({
  onboarding_data: type({ differentiation_type: optional(enums(['io', 'cloze', 'tts'])) }),
})

export function registerOnboardingRoutes(api: ServiceApp) {
  /** Empty texts let the app show its own, in the user's language and for the topic they chose. */
  api.post('/onboarding/get_personalisation_data.json', async c => {
    await readBody(c, PersonalisationSchema)
    return c.json({ data: [], diff1_screen: { lottie_url: '', title: '', subtitle: '' } })
  })

  api.post('/onboarding/mark_deck_as_interested', async c => {
    await readBody(c, type({ deck_id: union([number(), string()]) }))
    return c.body(null, 204)
  })
}
