import { CardPresetAPISchema } from '@core/Models/CardPreset'
import { array, assert } from 'superstruct'
import { createTestStudent } from '../Testing/createTestStudent.ts'
import { startTestService } from '../Testing/startTestService.ts'

test('the card styles are in the form and the language of the app, and their drawings can be loaded', async () => {
  const service = await startTestService()
  try {
    const student = await createTestStudent(service)
    const presets = await student.send('GET', 'card_presets')
    assert(presets, array(CardPresetAPISchema))
    expect(presets.map(({ id }) => id)).toContain(
      (await student.getDeck(await student.createDeck())).cardPresetId,
    )
    for (const { separatorImageUrl } of presets) {
      if (separatorImageUrl)
        expect((await fetch(separatorImageUrl)).headers.get('content-type')).toBe('image/svg+xml')
    }
    const headers = { 'APP-LANGUAGE': 'de' }
    const { data } = await service.request('GET', 'card_presets', { token: student.token, headers })
    expect(data).toContainEqual(expect.objectContaining({ name: 'Gut lesbar' }))
  } finally {
    await service.close()
  }
})
